/** What a keystroke makes of a decimal number; nothing when the text can't become one. */
export function acceptText(typed: string) {
  const text = typed
    .replace(/。/g, '.')
    .replace(/[^\d.-]/g, '')
    .replace(/^(-?)\.(?=\d)/, '$10.')
  if (!text && typed.trim()) return undefined
  return text === '.' || text === '-' || Number.isFinite(Number(text)) ? text : undefined
}
