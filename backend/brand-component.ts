import { endpoint, type Requests } from './endpoint'

export const brandComponentRequests: Requests = {
  // Every feature is the default one.
  'GET /brandComponent': endpoint({}, () => []),
}
