import { dateFormats, dayjs, formatDate, formatDateOnly } from '@/utils/date'
import type { FieldRule } from '@/components/common/form/form-field'
import type { PickedDate } from '@/ui/date-picker-value'

/** By member: the held course that pays for the class. */
export type ChosenProducts = Record<string, number | undefined>

/** Whom a class is booked for. */
export interface Guest {
  userId: number
  userName: string
  phone: string
}

export const dayText = (picked?: PickedDate) => formatDateOnly(picked as number | undefined)

/** An hour, where nobody says how long the class takes. */
const usualLength = 60

/** From when to when a class takes place, as the back end is told. */
export function classSpan(day: string, time: string, minutes = usualLength) {
  const scheduleStartTime = `${day} ${time}:00`
  const end = dayjs(scheduleStartTime).add(minutes || usualLength, 'minute')
  return { scheduleStartTime, scheduleEndTime: formatDate(end.valueOf(), dateFormats.DATETIME_FULL) }
}

export const wholeDay = (day: string) => ({ startTime: `${day} 00:00:00`, endTime: `${day} 23:59:59` })

/** A choice that must be made; the kit takes an empty list for one. */
export const mustBeChosen = (message: string, isChosen = (value: unknown) => String(value ?? '') !== '') => {
  const rule: FieldRule = { required: true, message, validator: isChosen }
  return { required: true, rules: rule }
}
