/**
 * A club's ids may be texts of 19 digits, more than a number keeps: whatever came is held and sent as it is. Records call their ids
 * `number`, as the development back end has them, so nobody reckons with one or compares it exactly.
 */
export type Id = number | string
type MaybeId = Id | null | undefined

/** Records have numbers where addresses, and some requests, have texts. */
export const isSameId = (a: MaybeId, b: MaybeId) => String(a ?? '') === String(b ?? '')

/** 0 stands for no store and nobody. */
export const isRealId = (id: MaybeId) => !!id && String(id) !== '0'

/**
 * For the pickers and chips of a form, which compare exactly: a record may hold the number 1 where its dictionary has the text "1".
 * What a number can't keep stays text.
 */
export const plainId = <T extends MaybeId>(given: T) => (Number.isSafeInteger(Number(given)) ? Number(given) : given) as T
