import { Refusal } from './refusal'

/** How one field of a request is read. Queries bring everything as text, JSON bodies bring typed values. */
export interface Field<T> {
  read: (raw: unknown, name: string) => T
  /** May be missing. */
  optional?: boolean
}

export type Fields = Record<string, Field<unknown>>
export type Taken<F> =
  F extends Field<infer T> ? T : F extends Fields ? { [K in keyof F]: F[K] extends Field<infer T> ? T : never } : never

const wrong = (name: string, raw: unknown): never => {
  throw new Refusal(`字段 ${name} 的值不对：${JSON.stringify(raw)}`)
}

export const isField = (fields: Fields | Field<unknown>): fields is Field<unknown> =>
  typeof (fields as Field<unknown>).read === 'function'

/** Reads a request's data; a field that is missing, or that the request doesn't have, is refused by name. */
export function readFields<F extends Fields>(fields: F, data: Record<string, unknown>): Taken<F> {
  const unknown = Object.keys(data).filter((name) => !(name in fields))
  if (unknown.length) throw new Refusal(`请求不认识字段：${unknown.join('、')}`)
  const taken = Object.entries(fields).map(([name, field]) => {
    const isMissing = data[name] === undefined || data[name] === null
    if (isMissing && !field.optional) throw new Refusal(`请求缺少字段：${name}`)
    return [name, isMissing ? undefined : field.read(data[name], name)]
  })
  return Object.fromEntries(taken) as Taken<F>
}

export const text: Field<string> = {
  read: (raw, name) => (typeof raw === 'string' || typeof raw === 'number' ? String(raw) : wrong(name, raw)),
}

export const number: Field<number> = {
  read: (raw, name) => {
    const value = typeof raw === 'string' && raw.trim() ? Number(raw) : raw
    return typeof value === 'number' && Number.isFinite(value) ? value : wrong(name, raw)
  },
}

/** A record's id, a code, an amount in fen: any whole number. */
export const whole: Field<number> = {
  read: (raw, name) => {
    const value = number.read(raw, name)
    return Number.isSafeInteger(value) ? value : wrong(name, raw)
  },
}

/** Ids come as number or text and are the same. */
export const id = whole

export const flag: Field<boolean> = {
  read: (raw, name) => (raw === true || raw === 'true' ? true : raw === false || raw === 'false' ? false : wrong(name, raw)),
}

/** May be missing; an empty text means "not given". */
export const maybe = <T>(field: Field<T>): Field<T | undefined> => ({
  optional: true,
  read: (raw, name) => (raw === '' ? undefined : field.read(raw, name)),
})

/** May be missing, and an empty text is a value: "none", "remove it". */
export const maybeEmpty: Field<string | undefined> = { ...text, optional: true }

export const list = <T>(field: Field<T>): Field<T[]> => ({
  read: (raw, name) => (Array.isArray(raw) ? raw : wrong(name, raw)).map((entry: unknown) => field.read(entry, name)),
})

/** One id, a list of ids, or ids joined by ",": lists filter by all three. */
export const ids: Field<number[]> = {
  read: (raw, name) =>
    (Array.isArray(raw) ? raw : String(raw).split(',')).filter((part) => part !== '').map((part) => id.read(part, name)),
}

export const record = <F extends Fields>(fields: F): Field<Taken<F>> => ({
  read: (raw, name) =>
    typeof raw === 'object' && raw !== null && !Array.isArray(raw)
      ? readFields(fields, raw as Record<string, unknown>)
      : wrong(name, raw),
})

/** What every paged list may send. */
export const paging = { page: whole, size: maybe(whole), sort: maybe(text), keyword: maybe(text) }
