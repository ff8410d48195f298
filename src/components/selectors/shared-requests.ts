import { businessApi } from '@/api/business'
import { couponApi } from '@/api/marketing/coupon'
import { memberApi } from '@/api/member'
import { staffApi } from '@/api/staff/staff'
import { storeApi } from '@/api/store'
import { shareRequest } from '@/utils/share-request'

/** Several selectors on a page ask for the same rows at the same moment, and a drawer may open while its cell asks. */
export const listRoles = shareRequest(staffApi.listRoleByOperatorIds)
export const listStores = shareRequest(storeApi.getStoreAllList)
export const listCoaches = shareRequest(businessApi.findCoachAll)
export const searchMembers = shareRequest(memberApi.getUserListByPhoneAndName)
export const searchLeaveCandidates = shareRequest(memberApi.getMemberLeaveUserListByType)
export const pageCards = shareRequest(businessApi.commonProductPage)
export const pageCourses = shareRequest(businessApi.commonGetProductCourseCardPage)
export const pageCoupons = shareRequest(couponApi.couponPage)
