import { areaRequests } from './area'
import { authRequests } from './auth'
import { brandComponentRequests } from './brand-component'
import type { Requests } from './endpoint'
import { ossRequests } from './oss'
import { staffRequests } from './staff'
import { storeRequests } from './store'

/** Every request that the development back end answers, by its group. */
export const requests: Requests = {
  ...areaRequests,
  ...authRequests,
  ...brandComponentRequests,
  ...ossRequests,
  ...staffRequests,
  ...storeRequests,
}
