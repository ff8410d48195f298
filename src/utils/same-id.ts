type Id = number | string | null | undefined

/** Ids are compared as text: records have numbers where addresses, and some requests, have texts. */
export const isSameId = (a: Id, b: Id) => String(a ?? '') === String(b ?? '')
