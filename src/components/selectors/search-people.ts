import { phonePattern } from '@/utils/patterns'

interface Person {
  name?: string
  phone?: string
}

/** A whole mobile number searches the numbers, any other text the names. */
export function searchPeople<Row extends Person>(people: Row[], keyword: string) {
  if (!keyword) return people
  if (phonePattern.test(keyword)) return people.filter(({ phone }) => String(phone ?? '').includes(keyword))
  const wanted = keyword.toLowerCase()
  return people.filter(({ name }) => name?.toLowerCase().includes(wanted))
}
