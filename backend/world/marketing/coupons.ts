import type { CouponTemplate } from '../../../src/api/marketing/coupon'
import {
  CouponCondition,
  CouponDeliverType,
  CouponEnableStatus,
  CouponKind,
  CouponScope,
  CouponValidity,
  MemberCouponStatus,
} from '../../../src/utils/enumerations/marketing'
import { addDays, dayFormat, daysBetween, timeFormat } from '../clock'
import type { Person } from '../member/records'
import { pastTimes } from '../member/times'
import type { PeopleRecords } from '../staff/people'
import type { Tools } from '../tools'
import { deliverCoupon, type HeldCoupon } from './member-coupons'

interface CouponLine {
  name: string
  /** Yuan: what it takes off, and from which price on. */
  amount: number
  from?: number
  /** Days after its issue, or first and last day, counted from today. */
  validity: number | [first: number, last: number]
  forShop?: boolean
  isDisabled?: boolean
}

const lines: CouponLine[] = [
  { name: '新人首单立减券', amount: 100, validity: 30 },
  { name: '年卡满减券', amount: 300, from: 2500, validity: [-20, 40] },
  { name: '私教满减券', amount: 500, from: 5000, validity: 60 },
  { name: '续卡专享券', amount: 200, from: 900, validity: 90 },
  { name: '生日礼券', amount: 88, validity: 15 },
  { name: '老会员回归券', amount: 150, from: 500, validity: 45 },
  { name: '商城满减券', amount: 20, from: 199, validity: 30, forShop: true },
  { name: '亲子卡立减券', amount: 400, from: 4000, validity: [-5, 90] },
  { name: '教练节私教体验抵扣券（仅限首次购买私教课程的会员使用）', amount: 59, validity: 7 },
  { name: '去年冬季满减券', amount: 200, from: 1000, validity: [-120, -60] },
  { name: '周年庆满减券', amount: 600, from: 6000, validity: [20, 50], isDisabled: true },
  { name: '淋浴用品兑换券', amount: 15, validity: 30, forShop: true },
]

export const makeCouponTemplates = ({ clock }: Tools, { staff }: PeopleRecords): CouponTemplate[] =>
  lines.map(({ name, amount, from, validity, forShop, isDisabled }, index) => {
    const day = (offset: number) => clock.now().add(offset, 'day').format(dayFormat)
    return {
      id: 501 + index,
      name,
      amount: amount * 100,
      ...(from ? { condition: CouponCondition.FROM_AMOUNT, conditionAmount: from * 100 } : { condition: CouponCondition.NONE }),
      status: isDisabled ? CouponEnableStatus.OFF : CouponEnableStatus.ON,
      couponType: CouponKind.FOR_SCOPE,
      category: forShop ? CouponScope.MALL : CouponScope.CARDS_AND_COURSES,
      ...(typeof validity === 'number'
        ? { validType: CouponValidity.AFTER_ISSUE, validDays: validity }
        : {
            validType: CouponValidity.BETWEEN_DAYS,
            validStartTime: `${day(validity[0])} 00:00:00`,
            validEndTime: `${day(validity[1])} 23:59:59`,
          }),
      isDelivered: 0,
      deliveredAmount: 0,
      createUser: staff[0].operatorId,
      createUserName: staff[0].name,
      createTime: clock.now().subtract(150 - index * 12, 'day').format(timeFormat),
    }
  })

/** Templates that nobody got yet can still be changed. */
const untouched = 3

/** What lies in people's hands, given by staff or by an activity. */
export function handOutCoupons(
  tools: Tools,
  records: { members: Person[]; coupons: HeldCoupon[]; couponTemplates: CouponTemplate[] },
) {
  const { random, clock } = tools
  const timeOn = pastTimes(tools)
  const today = clock.day()
  const templates = records.couponTemplates.slice(0, -untouched).filter(({ status }) => status === CouponEnableStatus.ON)
  for (const { userId, createTime } of records.members) {
    if (!random.chance(0.4)) continue
    const day = addDays(today, -random.whole(0, Math.min(50, daysBetween(createTime, today))))
    const isFromActivity = random.chance(0.25)
    deliverCoupon(records, random.pick(templates), {
      userId,
      createUser: random.pick([5004, 5007, 5008, 5009]),
      createTime: timeOn(day),
      ...(isFromActivity && {
        deliverType: CouponDeliverType.BY_ACTIVITY,
        status: random.pick([MemberCouponStatus.WAITING, MemberCouponStatus.USABLE]),
      }),
    })
  }
}
