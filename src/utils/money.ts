import { calcDecimal, calcDecimalText, toFixedText, toNumberOr } from './decimal'

/** Amounts travel in fen and are shown in yuan. */
export const fenToYuan = (fen: number | null | undefined, decimals = 2) => calcDecimalText(fen, 100, '/', decimals)

/** What was typed, as it is sent. Nothing typed is 0. */
export const yuanToFen = (yuan: number | null | undefined) => calcDecimal(yuan, 100, '*', 0)

export function formatFenOrDash(fen: number | string | null | undefined) {
  const isEmpty = String(fen ?? '').trim() === ''
  return isEmpty || !Number.isFinite(Number(fen)) ? '-' : fenToYuan(Number(fen))
}

export function formatThousands(
  value: number | string | null = 0,
  decimals = 2,
  prefix = '',
  separator = ',',
  point = '.',
) {
  const text = toFixedText(toNumberOr(value), decimals)
  const [int, fraction] = text.replace('-', '').split('.')
  const grouped = int.replace(/\B(?=(\d{3})+$)/g, separator)
  return `${prefix}${text.startsWith('-') ? '-' : ''}${grouped}${fraction ? point + fraction : ''}`
}

/** Whether a percentage such as "12.5%" rises; nothing when it stands still. */
export function percentTrend(text: string | null | undefined) {
  const percentage = parseFloat(text ?? '')
  return percentage ? percentage > 0 : undefined
}
