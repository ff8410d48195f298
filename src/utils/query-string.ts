/**
 * A record as an address carries it, lists as `ids[]=3&ids[]=4`; what has no value is left out.
 * The usual package for this throws while it loads, and the engine then reads the app's whole script a second time.
 */
export function queryString(record: object = {}): string {
  return Object.entries(record)
    .flatMap(([name, value]) => pairs(name, value))
    .join('&')
}

function pairs(name: string, value: unknown): string[] {
  if (value === undefined || value === null) return []
  if (typeof value !== 'object') return [`${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`]
  return Object.entries(value).flatMap(([key, part]) => pairs(`${name}[${Array.isArray(value) ? '' : key}]`, part))
}
