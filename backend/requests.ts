import { announcementRequests } from './announcement'
import { areaRequests } from './area'
import { authRequests } from './auth'
import { blackListRequests } from './black-list'
import { brandComponentRequests } from './brand-component'
import { brandRequests } from './brand'
import { businessRequests } from './business'
import { couponRequests } from './coupon'
import { dictRequests } from './dict'
import type { Requests } from './endpoint'
import { memberRequests } from './member'
import { ossRequests } from './oss'
import { siteMessageRequests } from './site-message'
import { staffRequests } from './staff'
import { storeRequests } from './store'

/** Every request that the development back end answers, by its group. */
export const requests: Requests = {
  ...announcementRequests,
  ...areaRequests,
  ...authRequests,
  ...blackListRequests,
  ...brandComponentRequests,
  ...businessRequests,
  ...brandRequests,
  ...couponRequests,
  ...dictRequests,
  ...memberRequests,
  ...ossRequests,
  ...siteMessageRequests,
  ...staffRequests,
  ...storeRequests,
}
