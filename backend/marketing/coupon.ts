import { endpoint, type Requests } from '../endpoint'
import { id, ids, maybe, paging, text, whole } from '../fields'
import { holdsText, isOneOf, isWithin, matches, pageOf } from '../lists'
import { operatorName } from '../names'

export const couponRequests = {
  'GET /coupon/search/page': endpoint(
    {
      ...paging,
      name: maybe(text),
      couponType: maybe(whole),
      condition: maybe(whole),
      category: maybe(whole),
      status: maybe(whole),
      filterValid: maybe(whole),
      createUser: maybe(id),
      createTimeBegin: maybe(text),
      createTimeEnd: maybe(text),
    },
    (take, { world }) => {
      const { page, size, sort, keyword: _, name, filterValid, createTimeBegin, createTimeEnd, ...codes } = take
      const now = world.clock.time()
      const rows = world.couponTemplates.filter(
        (coupon) =>
          matches(coupon, codes) &&
          holdsText(coupon.name, name) &&
          isWithin(coupon.createTime, createTimeBegin, createTimeEnd) &&
          !(filterValid && coupon.validEndTime && coupon.validEndTime < now),
      )
      return pageOf(rows, { page, size, sort })
    },
  ),
  // An order's form lists those that it can't take too, and says why: `category` leaves none out.
  'GET /coupon/member/common/page': endpoint(
    { ...paging, userId: maybe(id), name: maybe(text), status: maybe(ids), sortType: maybe(whole), category: maybe(whole) },
    ({ page, size, userId, name, status }, { world }) => {
      const held = world.coupons.filter((coupon) => matches(coupon, { userId }) && isOneOf(coupon.status, status))
      const rows = held
        .filter((coupon) => holdsText(coupon.name, name))
        .map((coupon) => ({ ...coupon, createUserName: operatorName(world, coupon.createUser) }))
      return pageOf(rows, { page, size })
    },
  ),
  'GET /coupon/member/common/count': endpoint({ userId: id }, ({ userId }, { world }) => {
    const counts: Record<string, number> = { 1: 0, 2: 0, 3: 0, 4: 0, 5: 0 }
    for (const coupon of world.coupons) if (coupon.userId === userId) counts[coupon.status]++
    return counts
  }),
} satisfies Requests
