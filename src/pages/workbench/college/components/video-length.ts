import { minutesAndSeconds } from '@/utils/date'

/** Nothing for a video of unknown length. */
export function lengthText(seconds: number) {
  const whole = Math.round(seconds)
  return whole > 0 ? minutesAndSeconds(whole) : ''
}
