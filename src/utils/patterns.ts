/** A mobile number: eleven digits, the first a 1. */
export const phonePattern = /^1\d{10}$/

/** A resident ID number: region, birthday, three digits, and a check character that isn't computed. */
export const idCardPattern =
  /^[1-9]\d{5}(18|19|20)\d{2}(0[1-9]|1[0-2])(0[1-9]|[12][1-9]|[123]0|31)\d{3}[\dX]$/i

export const isArray = (value: unknown): value is unknown[] => Array.isArray(value)
export const isNumber = (value: unknown): value is number => typeof value === 'number'
/** Never set; null was set. */
export const isUnset = (value: unknown): value is undefined => value === undefined
