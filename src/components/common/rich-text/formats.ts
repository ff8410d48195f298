/** The formats at the cursor, as the editor tells them. */
export type Formats = Record<string, string | number | boolean | undefined>

export interface FormatButton {
  name: string
  /** Without one the format is on or off. */
  value?: string
  label: string
}

/** In groups. */
export const formatButtons: FormatButton[][] = [
  [
    { name: 'bold', label: 'B' },
    { name: 'italic', label: 'I' },
    { name: 'underline', label: 'U' },
    { name: 'strike', label: 'S' },
  ],
  [
    { name: 'list', value: 'ordered', label: '1.' },
    { name: 'list', value: 'bullet', label: '•' },
  ],
  [
    { name: 'align', value: 'left', label: '左' },
    { name: 'align', value: 'center', label: '中' },
    { name: 'align', value: 'right', label: '右' },
  ],
  [
    { name: 'script', value: 'sub', label: 'x₂' },
    { name: 'script', value: 'super', label: 'x²' },
  ],
]

const choices = (entries: [label: string, value: string][]) => entries.map(([label, value]) => ({ label, value }))

export const paragraphs = choices([['正文', ''], ...[1, 2, 3, 4, 5, 6].map((level): [string, string] => [`H${level}`, `${level}`])])
export const textColors = choices([
  ['默认', ''],
  ['黑色', '#1c1c1c'],
  ['蓝色', '#016fde'],
  ['红色', '#ff2e1f'],
  ['绿色', '#019b39'],
  ['橙色', '#ff7700'],
])
export const groundColors = choices([
  ['默认', ''],
  ['浅蓝', '#e8f3ff'],
  ['浅红', '#fff1f0'],
  ['浅绿', '#e7fff8'],
  ['浅黄', '#fff7e6'],
])

export const isActive = (formats: Formats, { name, value }: FormatButton) =>
  value === undefined ? !!formats[name] : formats[name] === value

/** The address of a link as it was typed: without a scheme it leads to a web page. */
export function linkAddress(typed: string) {
  const address = typed.trim()
  return !address || /^(https?:\/\/|mailto:|tel:)/i.test(address) ? address : `https://${address}`
}
