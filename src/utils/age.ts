import { dayjs, type DateValue } from './date'
import { log } from './log'

function readDate(value: DateValue, explanation: string) {
  const date = dayjs(value || null)
  if (!date.isValid()) log('error', 'utils/age', explanation, value)
  return date
}

/** Whole years since the birthday; NaN without a valid one. */
export function calcAge(birthday: DateValue, now: DateValue = Date.now()) {
  const born = readDate(birthday, '无效的出生日期:')
  const today = readDate(now, '无效的当前日期:')
  if (!born.isValid() || !today.isValid()) return NaN
  const isBeforeBirthday =
    today.month() < born.month() || (today.month() === born.month() && today.date() < born.date())
  return today.year() - born.year() - (isBeforeBirthday ? 1 : 0)
}
