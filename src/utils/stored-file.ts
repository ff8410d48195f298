/**
 * The object key under which the storage keeps a file: from its signed address, or a key as it is.
 * Screens show addresses; records are saved with keys.
 */
export function urlToObjectKey<T extends string | null | undefined>(address: T): T {
  if (!address) return address
  const path = address
    .replace(/[?#][^]*$/, '')
    .replace(/^https?:\/\/[^/]*\/?/, '')
    .replace(/^\//, '')
  try {
    return decodeURIComponent(path) as T
  } catch {
    // A key with a percent sign of its own.
    return path as T
  }
}

/** The addresses in a field that may hold a single one without a list, or empty texts. */
export const addressesIn = (field?: string | string[]) => [field ?? []].flat().filter((address) => address)

/** The name under which the storage keeps a file. */
export const storedFileName = (address: string) => urlToObjectKey(address).split('/').pop() ?? ''
