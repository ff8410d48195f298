import { announcementRequests } from './announcement'
import { areaRequests } from './area'
import { authRequests } from './auth'
import { brandRequests } from './brand'
import { brandComponentRequests } from './brand-component'
import { businessRequests } from './business'
import { classAreaRequests } from './class'
import { deviceRequests } from './device'
import { dictRequests } from './dict'
import { joinRequests } from './endpoint'
import { financeRequests } from './finance'
import { homeRequests } from './home'
import { marketingRequests } from './marketing'
import { memberRequests } from './member'
import { orderRequests } from './order'
import { ossRequests } from './oss'
import { siteMessageRequests } from './site-message'
import { staffAreaRequests } from './staff'
import { storeRequests } from './store'
import { trainingRequests } from './training'

/** Every request that the development back end answers, by its group. */
export const requests = joinRequests(
  announcementRequests,
  areaRequests,
  authRequests,
  brandRequests,
  brandComponentRequests,
  businessRequests,
  classAreaRequests,
  deviceRequests,
  dictRequests,
  financeRequests,
  homeRequests,
  marketingRequests,
  memberRequests,
  orderRequests,
  ossRequests,
  siteMessageRequests,
  staffAreaRequests,
  storeRequests,
  trainingRequests,
)

export type RequestName = keyof typeof requests
