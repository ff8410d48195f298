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

/** The name under which the storage keeps a file. */
export const storedFileName = (address: string) => urlToObjectKey(address).split('/').pop() ?? ''
