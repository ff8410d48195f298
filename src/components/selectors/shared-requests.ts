import { businessApi } from '@/api/business'
import { couponApi } from '@/api/marketing/coupon'
import { memberApi } from '@/api/member'
import { staffApi } from '@/api/staff/staff'
import { storeApi } from '@/api/store'
import { sendQuietly } from '@/utils/request'
import { shareRequest } from '@/utils/share-request'

/**
 * Several selectors on a page ask for the same rows at the same moment, and a drawer may open while its cell asks.
 * The drawer has bones of its own, and for a name in a cell nobody waits.
 */
const shareQuietly = <Arguments extends unknown[], Answer>(send: (...args: Arguments) => Promise<Answer>) =>
  shareRequest((...args: Arguments) => sendQuietly(() => send(...args)))

export const listRoles = shareQuietly(staffApi.listRoleByOperatorIds)
export const listStores = shareQuietly(storeApi.getStoreAllList)
export const listCoaches = shareQuietly(businessApi.findCoachAll)
export const searchMembers = shareQuietly(memberApi.getUserListByPhoneAndName)
export const searchLeaveCandidates = shareQuietly(memberApi.getMemberLeaveUserListByType)
export const pageCards = shareQuietly(businessApi.commonProductPage)
export const pageCourses = shareQuietly(businessApi.commonGetProductCourseCardPage)
export const pageCoupons = shareQuietly(couponApi.couponPage)
