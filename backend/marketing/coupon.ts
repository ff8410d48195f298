import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text, whole } from '../fields'
import { holdsText, isWithin, matches, pageOf } from '../lists'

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
} satisfies Requests
