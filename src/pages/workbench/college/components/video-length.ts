const twoDigits = (value: number) => String(value).padStart(2, '0')

/** Minutes and seconds of a video, also beyond an hour; nothing for one of unknown length. */
export function lengthText(seconds: number) {
  const whole = Math.round(seconds)
  return whole > 0 ? `${twoDigits(Math.floor(whole / 60))}:${twoDigits(whole % 60)}` : ''
}
