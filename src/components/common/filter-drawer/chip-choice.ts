/** An option without a value is never shown as chosen: nothing chosen looks the same. */
export function isChosen(choice: unknown, value: unknown) {
  if (Array.isArray(choice)) return choice.includes(value)
  return value !== '' && value !== null && value !== undefined && choice === value
}

/** A second tap takes the choice back. */
export function choiceAfterTap(choice: unknown, value: unknown) {
  if (!Array.isArray(choice)) return isChosen(choice, value) ? null : value
  return choice.includes(value) ? choice.filter((entry) => entry !== value) : [...choice, value]
}
