/** How long a text is drawn, in Chinese letters: a Latin one or a figure takes little more than half of one. */
export const lettersIn = (text: string) =>
  Array.from(text).reduce((sum, letter) => sum + (letter > 'ÿ' ? 1 : 0.58), 0)
