import type { Requests } from './endpoint'

/** Every request that the development back end answers, by its group. */
export const requests: Requests = {}
