import { formatDate, formatDateTime, type DateValue } from './date'
import { calcDecimal } from './decimal'

/** Neither null, nor absent, nor an empty text. */
export const isPresent = <T>(value: T): value is NonNullable<T> =>
  value !== null && value !== undefined && value !== ''

export const textOrDash = (value: unknown) => (isPresent(value) ? String(value) : '-')
export const trimOrDash = (value: unknown) => String(value ?? '').trim() || '-'

export function parseOptionalNumber(value: unknown) {
  const number = isPresent(value) ? Number(value) : NaN
  return Number.isFinite(number) ? number : undefined
}

export const formatDateTimeOrDash = (value: DateValue) => (isPresent(value) ? formatDateTime(value) : '-')

/** Training records write what is empty as "--", and days with points. */
export const textOrDashes = (value: unknown) => (isPresent(value) ? String(value) : '--')
export const pointedDay = (value: DateValue) => formatDate(value, 'YYYY.MM.DD', '--')
export const pointedTime = (value: DateValue) => formatDate(value, 'YYYY.MM.DD HH:mm', '--')

/** In yuan without added zeros: 150 fen are 1.5. Some amounts come as text. */
export const formatFenPlainOrDash = (fen: number | string | null | undefined) =>
  isPresent(fen) ? String(calcDecimal(Number(fen), 100, '/')) : '-'

/** Hides the middle of a mobile number; anything else stays. */
export const maskPhone = <T>(phone: T) =>
  (typeof phone === 'string' ? phone.replace(/^(\d{3})\d{4}(\d{4})$/, '$1****$2') : phone) as T

/** The same for one that stands within a longer text. */
export const maskPhoneWithin = (text?: string) => text?.replace(/(\d{3})\d{4}(\d{4})/, '$1****$2')
