const tints = ['sky', 'sand', 'sage', 'rose', 'plum']

/** The same person has the same tint on every screen. */
export function tintOf(id: number | string) {
  const sum = Array.from(String(id)).reduce((total, letter) => total * 31 + letter.charCodeAt(0), 7)
  return tints[sum % tints.length]
}
