import { announcementRequests } from './announcement'
import { areaRequests } from './area'
import { authRequests } from './auth'
import { blackListRequests } from './marketing/black-list'
import { bodyScanRequests } from './training/body-scans'
import { brandComponentRequests } from './brand-component'
import { brandRequests } from './brand'
import { businessRequests } from './business'
import { classAreaRequests } from './class'
import { couponRequests } from './marketing/coupon'
import { dictRequests } from './dict'
import { joinRequests } from './endpoint'
import { homeRequests } from './home'
import { financeRequests } from './finance'
import { iotRequests } from './device/iot'
import { inviteActivityRequests } from './marketing/invite-activity'
import { memberRequests } from './member'
import { orderRequests } from './order'
import { ossRequests } from './oss'
import { roleRequests } from './staff/role'
import { siteMessageRequests } from './site-message'
import { staffRequests } from './staff/staff'
import { storeRequests } from './store'

/** Every request that the development back end answers, by its group. */
export const requests = joinRequests(
  announcementRequests,
  areaRequests,
  authRequests,
  blackListRequests,
  bodyScanRequests,
  brandComponentRequests,
  businessRequests,
  brandRequests,
  classAreaRequests,
  couponRequests,
  dictRequests,
  financeRequests,
  iotRequests,
  homeRequests,
  inviteActivityRequests,
  memberRequests,
  orderRequests,
  ossRequests,
  roleRequests,
  siteMessageRequests,
  staffRequests,
  storeRequests,
)

export type RequestName = keyof typeof requests
