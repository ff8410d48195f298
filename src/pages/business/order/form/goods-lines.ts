import type { MemberCard, MemberCourse } from '@/api/business'
import { getBillingModeName, getTeachingMethodName } from '@/utils/business-labels'
import { formatDate, formatDateOnly } from '@/utils/date'
import {
  ActivationType,
  CardKind,
  CardSaleForm,
  CardType,
  CourseBillingMode,
  ValueWay,
  YesNo,
} from '@/utils/enumerations'
import { cardKindUnit, cyclesOf } from '@/utils/value-cycle'
import CardDonatePtCourse from '../components/fields/CardDonatePtCourse.vue'
import HeldField from '../components/fields/HeldField.vue'
import HeldValueField from '../components/fields/HeldValueField.vue'
import PeriodField from '../components/fields/PeriodField.vue'
import ProductField from '../components/fields/ProductField.vue'
import { purchaseCountCheck, giftCountCheck } from '../rules/lesson-counts'
import { isExpired } from '../rules/validity'
import { check, fact, must, number, part, type Lines } from './lines'
import type { OrderForm } from './order-form'

/** The card or course that the member holds, and what is left of it. */
export function heldLines(order: OrderForm): Lines {
  const { kind, held } = order
  /** A renewal also needs the product of what is held: without it everything would cost nothing. */
  const needed = kind.action === 'renew' ? 'spuId' : 'cardId'
  const way = fact('valueWay', '剩余价值计算方式', () => ({ text: ValueWay.get(cyclesOf(held.data)[0]?.valueWay) }))
  const value = part('availableValue', '剩余价值', HeldValueField, order)
  if (kind.isCourse) {
    const course = held.data as MemberCourse | undefined
    const total = course?.totalCount ?? 0
    const used = total > 0 ? total - (course?.availableCount ?? 0) : 0
    const isOpen = Number(course?.cardTag) === CourseBillingMode.LESSON && !course?.totalDays
    return [
      part(needed, '私教产品名称', HeldField, order, must('请选择私教产品')),
      fact('courseNames', '课程名称', () => ({ names: course?.courseNames })),
      fact('progress', '耗课进度', () => ({ text: `${used}节/${total}节` })),
      way,
      value,
      fact('expireTime', '有效期至', () => ({ text: isOpen && course ? '不限' : formatDate(course?.expireTime, 'YYYY.MM.DD') })),
    ]
  }
  const card = held.data as MemberCard | undefined
  const former = kind.action === 'renew' ? '原' : ''
  const unit = cardKindUnit(card?.cardKind)
  return [
    part(needed, '会员卡', HeldField, order, must('请选择会员卡')),
    fact('availableCount', `${former}剩余${unit}数`, () => ({ text: card?.availableCount ?? 0, unit })),
    way,
    value,
    fact('expireTime', `${former}到期时间`, () => ({ text: card && (card.expireTime || '不限') })),
  ]
}

export function productLines(order: OrderForm): Lines {
  if (!order.kind.isCourse) return [part('spuId', '会员卡', ProductField, order, must('请选择会员卡'))]
  const names = order.course?.courseList?.flatMap(({ name, courseName }) => name || courseName || [])
  return [
    part('spuId', '私教产品名称', ProductField, order, must('请选择私教产品')),
    fact('courseNames', '课程名称', () => ({ names })),
    ...teachingLines(order),
  ]
}

/** How a course is taught and billed. */
export function teachingLines({ course, goods }: OrderForm): Lines {
  const oneOfSeveral = course?.cardSaleForm === CardSaleForm.ONE_OF_SEVERAL
  const methods = (course?.courseList ?? []).map(({ teachingMethod }) => getTeachingMethodName(teachingMethod))
  const ways = [...new Set(methods.filter((name) => name))].join('、') || getTeachingMethodName(course?.teachingMethod)
  const billing = goods?.cardType === CardType.TRIAL ? CourseBillingMode.LESSON : Number(goods?.cardTag)
  return [
    fact('teachingMethod', '授课方式', () => ({ text: oneOfSeveral ? '-' : ways || '-' })),
    fact('cardTag', '课种类型', () => ({ text: getBillingModeName(billing) || '-' })),
  ]
}

export function countLines(order: OrderForm): Lines {
  return order.kind.isCourse ? courseCounts(order) : cardCounts(order)
}

function cardCounts({ kind, cardKind, held, values }: OrderForm): Lines {
  const unit = cardKindUnit(cardKind)
  const isRenewal = kind.action === 'renew'
  const [prefix, use] = isRenewal ? ['续卡', '续卡'] : ['', '使用']
  const placeholder = `请输入${unit}数`
  const card = held.data as MemberCard | undefined
  /** What an expired card had left is lost. */
  const carried = isRenewal && card && !isExpired(card) ? card : undefined
  return [
    number('buyCount', `${prefix}购买${unit}数`, unit, { placeholder }, must(`请输入会员卡${use}${unit}数`)),
    number('donateCount', `${prefix}赠送${unit}数`, unit, { placeholder }),
    ...(isRenewal
      ? [
          fact('boughtAfter', `续卡后剩余购买${unit}数`, () => ({
            text: (values.buyCount ?? 0) + (carried?.availableBuyCount ?? 0),
            unit,
          })),
          fact('givenAfter', `续卡后剩余赠送${unit}数`, () => ({
            text: (values.donateCount ?? 0) + (carried?.availableDonateCount ?? 0),
            unit,
          })),
        ]
      : []),
  ]
}

const units: Record<number, string | undefined> = { 2: '月', 3: '季度', 4: '半年' }

function courseCounts({ kind, goods, course, isByLesson, values }: OrderForm): Lines {
  const isRenewal = kind.action === 'renew'
  const prefix = isRenewal ? '续课' : ''
  const label = `${prefix}购买数量`
  if (!isByLesson) return [fact('buyCount', label, () => ({ text: `1个${units[Number(goods?.cardTag)] ?? ''}` }))]
  const rules = { ...course, cardType: goods?.cardType, cardTag: Number(goods?.cardTag) }
  return [
    number('buyCount', label, '节', { min: isRenewal ? 0 : 1 }, {
      required: true,
      rules: [must(`请输入${label}`).rules, check(() => purchaseCountCheck(rules, values.buyCount ?? 0, isRenewal))],
      checks: ['donateCount'],
    }),
    number('donateCount', `${prefix}赠送数量`, '节', {}, {
      rules: check(() => giftCountCheck(rules, values.buyCount ?? 0, values.donateCount ?? 0)),
      checks: ['donateCount'],
    }),
  ]
}

const cardActivations = [
  { label: '立即激活', value: ActivationType.AT_ONCE },
  { label: '会员自行激活', value: ActivationType.FIRST_USE },
]

export function activationLine({ kind }: OrderForm) {
  const missing = kind.isCourse ? '请选择私教课激活方式' : kind.action === 'transfer' ? '请选择转入卡激活方式' : '请选择会员卡激活方式'
  return {
    type: 'radio',
    prop: 'activeType',
    label: kind.isCourse ? '生效方式' : '激活方式',
    options: kind.isCourse ? ActivationType.options : cardActivations,
    ...must(missing),
  }
}

export function validityLines(order: OrderForm): Lines {
  return order.kind.isCourse ? courseValidityLines(order) : cardValidityLines(order)
}

function cardValidityLines(order: OrderForm): Lines {
  const { kind, cardKind, held, staysUnlimited } = order
  const isPeriodCard = cardKind === CardKind.PERIOD
  if (kind.action === 'renew') {
    const canExtend = !!held.data && !isPeriodCard && !staysUnlimited
    return [
      canExtend && number('validDays', '延长有效期', '天', { placeholder: '不填表示无延长' }),
      fact('validEndTime', '续卡后到期时间', () => ({ text: order.validity.text.replace('至 ', '至\n') })),
    ]
  }
  return [
    isPeriodCard
      ? fact('validDays', '有效期', () => ({ text: order.days, unit: '天' }))
      : number('validDays', '有效期', '天', { min: 1, placeholder: '不填表示无时间限制' }),
    activationLine(order),
    fact('validEndTime', '到期时间', () => ({ text: order.validity.text })),
  ]
}

/** As many as can be typed, but never fewer than the product itself gives. */
const mostDays = 99

function courseValidityLines(order: OrderForm): Lines {
  const { kind, values, isByLesson, staysUnlimited, held, goods } = order
  const isRenewal = kind.action === 'renew'
  const activation = !isRenewal && activationLine(order)
  if (staysUnlimited || (!isRenewal && values.activeType !== ActivationType.AT_ONCE)) return [activation]

  const daysMissing = check(() => (isRenewal && typeof order.days !== 'number' ? '请输入延长天数' : ''))
  const endFault = check(() => {
    if (!isRenewal) return ''
    const { end } = order.validity
    const heldUntil = formatDateOnly(held.data?.expireTime)
    if (!end) return '请选择有效结束时间'
    return end < heldUntil ? `有效结束时间不能早于原私教课的到期时间${heldUntil}` : ''
  })
  if (!isByLesson) {
    const show = () => ({ text: order.validity.end ? `${order.validity.text} ${order.days}天` : '-' })
    return [activation, fact('validDays', '有效时间', show, { rules: [daysMissing, endFault] })]
  }
  const limits = {
    min: !isRenewal && goods?.cardType === CardType.TRIAL ? 1 : 0,
    get max() {
      return Math.max(mostDays, order.daysGiven, order.days ?? 0)
    },
  }
  return [
    activation,
    part('validEndTime', '有效时间', PeriodField, order, { rules: endFault }),
    number('validDays', '', '天', limits, { rules: daysMissing }),
  ]
}

export const giftCoursesLine = (order: OrderForm) =>
  order.card?.donateTrialCourse === YesNo.YES && part('donateTrailSkuId', '赠送私教体验课', CardDonatePtCourse, order)
