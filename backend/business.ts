import { coachRequests } from './business-coaches'
import { delayRequests } from './business-delays'
import { holdingRequests } from './business-holdings'
import { productRequests } from './business-products'
import type { Requests } from './endpoint'

export const businessRequests: Requests = {
  ...productRequests,
  ...holdingRequests,
  ...delayRequests,
  ...coachRequests,
}
