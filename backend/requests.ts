import { announcementRequests } from './announcement'
import { areaRequests } from './area'
import { authRequests } from './auth'
import { brandComponentRequests } from './brand-component'
import { brandRequests } from './brand'
import { businessRequests } from './business'
import { couponRequests } from './coupon'
import { dictRequests } from './dict'
import type { Requests } from './endpoint'
import { ossRequests } from './oss'
import { siteMessageRequests } from './site-message'
import { staffRequests } from './staff'
import { storeRequests } from './store'

/** Every request that the development back end answers, by its group. */
export const requests: Requests = {
  ...announcementRequests,
  ...areaRequests,
  ...authRequests,
  ...brandComponentRequests,
  ...businessRequests,
  ...brandRequests,
  ...couponRequests,
  ...dictRequests,
  ...ossRequests,
  ...siteMessageRequests,
  ...staffRequests,
  ...storeRequests,
}
