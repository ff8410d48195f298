import { createLookup } from '../lookup'

/** What the order wizard sells or changes, also the keys of the actions in list rows. */
export const OrderType = {
  BUY_CARD: 'buy-card',
  UPGRADE_CARD: 'upgrade-card',
  RENEW_CARD: 'renew-card',
  TRANSFER_CARD: 'transfer-card',
  CANCEL_CARD: 'cancel-card',
  BUY_PT_COURSE: 'buy-pt-course',
  UPGRADE_PT_COURSE: 'upgrade-pt-course',
  RENEW_PT_COURSE: 'renew-pt-course',
  TRANSFER_PT_COURSE: 'transfer-pt-course',
  CANCEL_PT_COURSE: 'cancel-pt-course',
  BUY_CLUB: 'buy-club',
  BUY_GROUP_COURSE: 'buy-group-course',
  BUY_SWIM: 'buy-swim',
  BUY_DEPOSIT: 'buy-deposit',
  TRANSFER_STORE: 'transfer-store',
} as const
export type OrderType = (typeof OrderType)[keyof typeof OrderType]

/** Not open to a member on the blacklist. */
export const blacklistCheckedOrderTypes: readonly string[] = [
  OrderType.BUY_CARD,
  OrderType.UPGRADE_CARD,
  OrderType.RENEW_CARD,
  OrderType.BUY_PT_COURSE,
  OrderType.UPGRADE_PT_COURSE,
  OrderType.RENEW_PT_COURSE,
]
export const needsBlacklistCheck = (orderType?: string | null) =>
  !!orderType && blacklistCheckedOrderTypes.includes(orderType)

interface OrderKind {
  name: string
  /** Which approvals it goes through, and as what: a BizFlowItem. */
  bizFlowType: 'contract' | 'refund'
  bizFlowItem: string
}

const contractFor = (name: string, item: string): OrderKind => ({ name, bizFlowType: 'contract', bizFlowItem: item })
const refundFor = (name: string, item: string): OrderKind => ({ name, bizFlowType: 'refund', bizFlowItem: item })

/** The kinds that the order wizard handles. */
export const orderKinds: Partial<Record<OrderType, OrderKind>> = {
  [OrderType.BUY_CARD]: contractFor('购卡', 'member_card_buy'),
  [OrderType.RENEW_CARD]: contractFor('续卡', 'member_card_renew'),
  [OrderType.UPGRADE_CARD]: contractFor('升卡', 'member_card_upgrade'),
  [OrderType.TRANSFER_CARD]: contractFor('转卡', 'member_card_transfer'),
  [OrderType.CANCEL_CARD]: refundFor('退卡', 'member_card_refund'),
  [OrderType.BUY_PT_COURSE]: contractFor('购课', 'member_card_buy'),
  [OrderType.RENEW_PT_COURSE]: contractFor('续课', 'member_card_renew'),
  [OrderType.UPGRADE_PT_COURSE]: contractFor('升课', 'member_card_upgrade'),
  [OrderType.TRANSFER_PT_COURSE]: contractFor('转课', 'member_card_transfer'),
  [OrderType.CANCEL_PT_COURSE]: refundFor('退课', 'member_card_refund'),
  [OrderType.BUY_DEPOSIT]: contractFor('收定金', 'member_balance_deposit'),
}

/** `orderCategory` in the address of the web payment page. */
export const OrderCategory = { ORDER: 'order', PREMIUM: 'premium' } as const

/** `bizType` of orders. */
export const OrderBizType = createLookup([
  { id: 0, name: '赠卡/课' },
  { id: 1, name: '购卡/课' },
  { id: 2, name: '续卡/课' },
  { id: 3, name: '升卡/课' },
  { id: 4, name: '转卡/课' },
  { id: 5, name: '定金充值' },
  { id: 6, name: '微信月付主动支付' },
  { id: 8, name: '违约金' },
])

export const OrderChannel = createLookup([
  { id: 1, name: '自营' },
  { id: 2, name: '美团/大众' },
  { id: 3, name: '抖音' },
])

export const OrderStatus = createLookup([
  { id: 1, name: '待支付' },
  { id: 2, name: '已支付' },
  { id: 3, name: '服务中' },
  { id: 4, name: '已完成' },
  { id: 5, name: '已取消' },
])

/** `bizType` of a card's business records, in short and in full. */
export const cardBizTypeLabels: Record<number, string | undefined> = {
  1: '购卡',
  2: '续卡',
  3: '升卡',
  4: '转卡',
  5: '退卡',
}
export const CardBizType = createLookup([
  { id: 1, name: '购买会员卡' },
  { id: 2, name: '会员卡续卡' },
  { id: 3, name: '会员卡升卡' },
  { id: 4, name: '会员卡转卡' },
  { id: 5, name: '会员卡退卡' },
])

/** `bizType` of a course's business records, in short and in full. */
export const courseBizTypeLabels: Record<number, string | undefined> = {
  1: '购课',
  2: '续课',
  3: '升课',
  4: '转课',
  5: '退课',
}
export const CourseBizType = createLookup([
  { id: 1, name: '购买私教课' },
  { id: 2, name: '私教课续课' },
  { id: 3, name: '私教课升级' },
  { id: 4, name: '私教课转让' },
  { id: 5, name: '私教课退课' },
])

/** How far a business record is, unless it is a refund (`bizType` 5). */
export const BizProgressStatus = createLookup([
  { id: 1, name: '付款中' },
  { id: 2, name: '签约审批中' },
  { id: 3, name: '签署合同中' },
  { id: 4, name: '办理完成' },
  { id: 5, name: '办理失败' },
])
export const RefundProgressStatus = createLookup([
  { id: 1, name: '退款中' },
  { id: 2, name: '签约审批中' },
  { id: 3, name: '办理成功' },
  { id: 4, name: '办理失败' },
  { id: 5, name: '退款失败' },
])
