import { calcAge } from '@/utils/age'
import { isPresent } from '@/utils/display-text'
import { Gender } from '@/utils/enumerations'

interface Person {
  gender?: number
  age?: number
  birthday?: string
}

/** "女 34岁": an age below `youngest` is none. */
export function genderAndAge({ gender = 0, age, birthday }: Person, youngest = 0) {
  const isKnown = isPresent(age) && age >= youngest
  const years = isKnown ? age : birthday ? calcAge(birthday) : NaN
  return [Gender.get(gender), years >= youngest && `${years}岁`].filter(Boolean).join(' ')
}
