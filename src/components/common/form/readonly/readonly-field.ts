import type { TagType } from 'wot-design-uni/components/wd-tag/types'
import { formatDate, type DateValue } from '@/utils/date'
import { toFixedText } from '@/utils/decimal'
import { formatThousands } from '@/utils/money'
import { valueAt } from '@/utils/value-path'

export type FormData = Record<string, unknown>
export type TagSettings = { type?: TagType; plain?: boolean } & Record<string, unknown>

export interface ReadonlyOption {
  label: string
  value: unknown
  tag?: TagType
}

export interface MapSettings {
  address?: string
  latitude?: number
  longitude?: number
  scale?: number
  showLocation?: boolean
  markers?: Record<string, unknown>[]
}

type Formatted = string | string[]
export type FieldFormatter = (value: unknown, formData: FormData, config: ReadonlyFieldConfig) => unknown

/** One value that is shown and can't be changed. Which keys count depends on its type. */
export interface ReadonlyFieldConfig {
  /** Any other type is shown as text. */
  type?: string
  key?: string
  /** Shown where there is no value. */
  defaultValue?: unknown
  /** Further properties and listeners of the renderer. */
  props?: Record<string, unknown>
  events?: Record<string, (...args: never[]) => unknown>

  /** date */
  format?: string
  timeFormat?: string
  showTime?: boolean

  /** format: gives a text or a list of texts, shown as tags where there are any. */
  formatter?: FieldFormatter
  tags?: TagSettings[]

  /** image */
  url?: string | string[]
  mode?: string
  width?: string
  height?: string
  radius?: string
  preview?: boolean

  /** input: a text longer than `maxLength` is cut and ends in a link. */
  maxLength?: number
  hideOverflow?: boolean
  overflowMode?: string
  overflowText?: string
  moreLink?: unknown

  /** number: in fen unless another unit is named. */
  unit?: string
  decimalPlaces?: number
  prefix?: string
  suffix?: string
  thousandSeparator?: boolean

  /** select: one list of options, or one for each column of a cascade. */
  options?: ReadonlyOption[] | ReadonlyOption[][]
  useTag?: boolean
  tagConfig?: TagSettings

  /** map */
  config?: MapSettings
}

export interface RendererProps {
  config?: ReadonlyFieldConfig
  value?: unknown
  formData?: FormData
}

/** 0 and false are values. */
export const isAbsent = (value: unknown) => value === undefined || value === null || value === ''

const firstGiven = (...values: unknown[]) => values.find((value) => !isAbsent(value))

export function fieldValue({ key = '', defaultValue }: ReadonlyFieldConfig, formData: FormData) {
  return firstGiven(valueAt(formData, key), defaultValue) ?? '-'
}

export function dateText(value: unknown, { defaultValue, format, timeFormat, showTime }: ReadonlyFieldConfig) {
  const day = format || 'YYYY-MM-DD'
  const pattern = showTime ? `${day} ${timeFormat || 'HH:mm:ss'}` : day
  return formatDate(((value ?? defaultValue) || '') as DateValue, pattern, '-')
}

export function numberText(value: unknown, config: ReadonlyFieldConfig) {
  const { unit = 'fen', decimalPlaces = 2, prefix = '', suffix = '', thousandSeparator } = config
  const number = Number(value ?? config.defaultValue ?? 0)
  if (!Number.isFinite(number)) return '-'
  const amount = unit === 'fen' ? number / 100 : number
  const text = thousandSeparator ? formatThousands(amount, decimalPlaces) : toFixedText(amount, decimalPlaces)
  return `${prefix}${text}${suffix}`
}

/** The text to show, and whether something of it was left out. */
export function cutText(value: unknown, { defaultValue, maxLength }: ReadonlyFieldConfig) {
  const text = String(firstGiven(value, defaultValue) ?? '')
  const isCut = !!maxLength && text.length > maxLength
  return { text: isCut ? text.slice(0, maxLength) : text, isCut }
}

/** The options behind a value or a list of values. 1 and "1" are two values. */
export function chosenOptions(value: unknown, { options = [], defaultValue }: ReadonlyFieldConfig) {
  const all = options.flat()
  return [value ?? defaultValue].flat().flatMap((one) => all.find((option) => option.value === one) ?? [])
}

/** The pictures to show: "-" stands for a value that is missing. */
export function imageUrls(value: unknown, { url, defaultValue }: ReadonlyFieldConfig) {
  const urls = Array.isArray(url) ? url : [url ?? String(value ?? defaultValue ?? '')]
  return urls.filter((one) => one && one !== '-')
}

/** What a page's formatter makes of a value: a text or a list of texts, the fallback where it makes nothing. */
export async function formatFieldValue(
  value: unknown,
  formatter: FieldFormatter | undefined,
  fallback: unknown,
  config: ReadonlyFieldConfig,
  formData: FormData,
): Promise<Formatted> {
  const result = formatter ? await formatter(value, formData, config) : value
  if (Array.isArray(result) && result.length) return result.map(String)
  return String(isAbsent(result) || Array.isArray(result) ? fallback : result)
}
