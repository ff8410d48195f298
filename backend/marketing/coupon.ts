import type { CouponDeliverRecord, MemberCoupon } from '../../src/api/marketing/coupon'
import { CouponCondition, CouponValidity } from '../../src/utils/enumerations/marketing'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, list, maybe, paging, text, whole, type Field, type Taken } from '../fields'
import { holdsText, isOneOf, isWithin, matches, pageOf, showPage } from '../lists'
import { memberOf, operatorName, personOf } from '../names'
import { Refusal } from '../refusal'
import { deliverCoupon, type HeldCoupon } from '../world/marketing/member-coupons'
import type { World } from '../world/world'
import { brandEndpoint } from './brand-endpoint'

const mostTemplates = 10

export function templateOf(world: World, couponId: number) {
  const template = world.couponTemplates.find((entry) => entry.id === couponId)
  if (!template) throw new Refusal('代金券不存在')
  return template
}

const terms = {
  name: text,
  amount: whole,
  condition: whole,
  conditionAmount: maybe(whole),
  status: whole,
  couponType: whole,
  category: whole,
  validType: whole,
  validStartTime: maybe(text),
  validEndTime: maybe(text),
  validDays: maybe(whole),
}
type Terms = Taken<typeof terms>

function checkTerms({ name, amount, condition, conditionAmount, validType, ...valid }: Terms) {
  if (name.length < 2 || name.length > 50) throw new Refusal('代金券名称须为2至50个字')
  if (amount < 0) throw new Refusal('代金券金额不正确')
  if (condition === CouponCondition.FROM_AMOUNT && conditionAmount === undefined) throw new Refusal('请填写使用条件金额')
  if (validType === CouponValidity.BETWEEN_DAYS && !(valid.validStartTime && valid.validEndTime)) throw new Refusal('请选择有效期')
  if (validType === CouponValidity.AFTER_ISSUE && !(valid.validDays && valid.validDays <= 3650)) throw new Refusal('有效天数须为1至3650天')
}

function showMemberCoupon(world: World, held: HeldCoupon): MemberCoupon {
  const { couponId: _template, userId: _holder, useTime: _used, createUser, ...coupon } = held
  return { ...coupon, createUserName: operatorName(world, createUser) }
}

function showDelivery(world: World, coupon: HeldCoupon): CouponDeliverRecord {
  const { userCouponId, name, amount, condition, conditionAmount, category, status, createUser } = coupon
  const person = personOf(world, coupon.userId)
  return {
    id: userCouponId,
    couponName: name,
    couponAmount: amount,
    condition,
    conditionAmount,
    category,
    status,
    validStartTime: coupon.validStartTime,
    validEndTime: coupon.validEndTime,
    useTime: coupon.useTime,
    userName: person?.name ?? '',
    phone: person?.phone ?? '',
    createUserName: operatorName(world, createUser),
    createTime: coupon.createTime,
  }
}

/** Member ids, each with a phone. */
const people: Field<number[]> = { read: (raw, name) => Object.keys(raw as object).map((userId) => id.read(userId, name)) }

const givenAt = ({ createTime }: HeldCoupon) => createTime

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
  'GET /coupon/search/detail': endpoint({ couponId: id }, ({ couponId }, { world }) =>
    world.couponTemplates.find((entry) => entry.id === couponId),
  ),

  'POST /coupon/edit/add': brandEndpoint(terms, (form, { world, staff }) => {
    checkTerms(form)
    world.couponTemplates.push({
      ...form,
      id: Math.max(500, ...world.couponTemplates.map((template) => template.id)) + 1,
      isDelivered: 0,
      deliveredAmount: 0,
      createUser: staff.operatorId,
      createUserName: staff.name,
      createTime: world.clock.time(),
    })
  }),
  'POST /coupon/edit': brandEndpoint({ id, ...terms }, ({ id: couponId, ...form }, { world }) => {
    const template = templateOf(world, couponId)
    if (template.isDelivered) throw new Refusal('只有未曾发放过的代金券才可以进行编辑')
    checkTerms(form)
    Object.assign(template, form)
  }),
  'POST /coupon/edit/delete': brandEndpoint({ couponId: id }, ({ couponId }, { world }) => {
    const template = templateOf(world, couponId)
    if (template.isDelivered) throw new Refusal('已发放的代金券不允许删除')
    world.couponTemplates.splice(world.couponTemplates.indexOf(template), 1)
  }),

  'POST /coupon/send/batchSendByMap': brandEndpoint(
    { userPhoneMap: people, couponIds: list(id), sendType: whole },
    ({ userPhoneMap, couponIds }, { world, staff }) => {
      if (!couponIds.length || couponIds.length > mostTemplates) throw new Refusal(`请选择1至${mostTemplates}种代金券`)
      const templates = couponIds.map((couponId) => templateOf(world, couponId))
      userPhoneMap.forEach((userId) => memberOf(world, userId))
      for (const userId of userPhoneMap)
        for (const template of templates)
          deliverCoupon(world, template, { userId, createUser: staff.operatorId, createTime: world.clock.time() })
    },
  ),
  'GET /coupon/record/search/page': endpoint(
    {
      ...paging,
      couponName: maybe(text),
      status: maybe(whole),
      category: maybe(whole),
      deliverType: maybe(whole),
      createUser: maybe(id),
      storeId: maybe(id),
      userId: maybe(id),
      phone: maybe(text),
      useTimeBegin: maybe(text),
      useTimeEnd: maybe(text),
      createTimeBegin: maybe(text),
      createTimeEnd: maybe(text),
    },
    ({ status, category, deliverType, createUser, storeId, userId, ...take }, { world }) => {
      const rows = world.coupons.filter(
        (coupon) =>
          matches(coupon, { status, category, deliverType, createUser, userId }) &&
          holdsText(coupon.name, take.couponName) &&
          isWithin(coupon.useTime, take.useTimeBegin, take.useTimeEnd) &&
          isWithin(coupon.createTime, take.createTimeBegin, take.createTimeEnd) &&
          (!storeId || personOf(world, coupon.userId)?.storeId === storeId) &&
          holdsText(take.phone ? personOf(world, coupon.userId)?.phone : '', take.phone),
      )
      return showPage(rows, take, givenAt, (coupon) => showDelivery(world, coupon))
    },
  ),

  'GET /coupon/member/common/page': endpoint(
    // An order lists the unusable ones too: its category leaves none out.
    { ...paging, userId: maybe(id), name: maybe(text), status: maybe(ids), sortType: maybe(whole), category: maybe(whole) },
    ({ userId, name, status, ...take }, { world }) => {
      const rows = world.coupons.filter(
        (coupon) => matches(coupon, { userId }) && isOneOf(coupon.status, status) && holdsText(coupon.name, name),
      )
      return showPage(rows, take, givenAt, (coupon) => showMemberCoupon(world, coupon))
    },
  ),
  'GET /coupon/member/common/count': endpoint({ userId: id }, ({ userId }, { world }) => {
    const own = world.coupons.filter((coupon) => coupon.userId === userId)
    return Object.fromEntries(
      [1, 2, 3, 4, 5].map((status) => [status, own.filter((coupon) => coupon.status === status).length]),
    )
  }),
} satisfies Requests
