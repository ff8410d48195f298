import type { Tools } from '../tools'

const opening = 7 * 60
const closing = 21 * 60
const two = (value: number) => String(value).padStart(2, '0')

/** Gives a time of day to days of the past, and one that has already been to today. */
export function pastTimes({ clock, random }: Tools) {
  const now = clock.now()
  const today = clock.day()
  const minuteNow = now.hour() * 60 + now.minute()
  return (day: string) => {
    const last = day === today ? minuteNow : closing
    const minute = random.whole(last > opening ? opening : 0, last)
    return `${day} ${two(Math.floor(minute / 60))}:${two(minute % 60)}:00`
  }
}
