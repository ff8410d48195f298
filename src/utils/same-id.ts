type Id = number | string | null | undefined

/** Ids are compared as text: records have numbers where addresses, and some requests, have texts. */
export const isSameId = (a: Id, b: Id) => String(a ?? '') === String(b ?? '')

/** For whoever compares exactly: a number, also where it came as text. One of more digits than a number keeps stays text. */
export const plainId = <T extends Id>(given: T) => (Number.isSafeInteger(Number(given)) ? Number(given) : given) as T
