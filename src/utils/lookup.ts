export interface LookupEntry {
  id: number | string
  name: string
}

type Id = LookupEntry['id'] | null | undefined

/** A small dictionary of codes that travel on the wire and the words that screens show for them. */
export interface Lookup<Entry extends LookupEntry = LookupEntry> {
  list: readonly Entry[]
  /** Code to name. */
  map: ReadonlyMap<Entry['id'], string>
  /** The name of a code. */
  get: (id: Id) => string | undefined
  has: (id: Id) => boolean
  /** For pickers and filters. */
  options: { label: string; value: Entry['id'] }[]
  getId: (name: string) => Entry['id'] | undefined
  filter: (test: (entry: Entry) => boolean) => Entry[]
  find: (test: (entry: Entry) => boolean) => Entry | undefined
  getItem: (id: Id) => Entry | undefined
}

/** Codes are compared exactly, the text "1" doesn't find the number 1, unless `keyOf` says what counts of them. */
export function createLookup<Entry extends LookupEntry>(
  entries: readonly Entry[],
  keyOf: (id: Id) => unknown = (id) => id,
): Lookup<Entry> {
  const byId = new Map(entries.map((entry) => [keyOf(entry.id), entry]))
  const idByName = new Map(entries.map(({ id, name }) => [name, id]))
  return {
    list: entries,
    map: new Map(entries.map(({ id, name }) => [id, name])),
    get: (id) => byId.get(keyOf(id))?.name,
    has: (id) => byId.has(keyOf(id)),
    options: entries.map(({ id, name }) => ({ label: name, value: id })),
    getId: (name) => idByName.get(name),
    filter: (test) => entries.filter(test),
    find: (test) => entries.find(test),
    getItem: (id) => byId.get(keyOf(id)),
  }
}

export type Codes = Record<string, readonly [id: LookupEntry['id'], name: string, color?: string]>

/** The fixed codes of a field, each with its word: `Gender.MALE` is 1, `Gender.get(1)` is '男'. */
export function createCodes<Known extends Codes>(codes: Known) {
  type Entry = { id: Known[keyof Known][0]; name: string; color: Known[keyof Known][2] }
  const entries = Object.values(codes).map(([id, name, color]): Entry => ({ id, name, color }))
  const ids = Object.fromEntries(Object.entries(codes).map(([key, [id]]) => [key, id]))
  return { ...createLookup(entries), ...(ids as { readonly [Key in keyof Known]: Known[Key][0] }) }
}

/** A function from a code to its name, with an empty text for a code that has none. */
export const lookupLabel = (lookup: Pick<Lookup, 'get'>) => (id: Id) => lookup.get(id) ?? ''

/** A record from the text of each entry's id to its name. */
export function listToMap<T extends object>(
  list: readonly T[],
  idKey: keyof T = 'id' as keyof T,
  nameKey: keyof T = 'name' as keyof T,
): Record<string, string | undefined> {
  if (!Array.isArray(list)) throw new TypeError('第一个参数必须是数组')
  const known = list.filter((entry) => entry && idKey in entry)
  return Object.fromEntries(known.map((entry) => [String(entry[idKey]), entry[nameKey]]))
}
