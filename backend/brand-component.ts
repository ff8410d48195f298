import { endpoint, type Requests } from './endpoint'

export const brandComponentRequests = {
  // Every feature is the default one.
  'GET /brandComponent': endpoint({}, () => []),
} satisfies Requests
