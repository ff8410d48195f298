import { createCodes } from '../lookup'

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

/** `orderType` of orders; of the third no page tells more. */
export const PaymentOrderType = { DEPOSIT: 1, CARD_OR_COURSE: 2, WITHOUT_DETAIL: 4, SERVICE: 5 } as const

/** What a product may be paid with besides money. */
export const PaymentSupport = { DEPOSIT: 1, COUPON: 2 } as const

/** `bizType` of orders. */
export const OrderBizType = createCodes({
  GIFT: [0, '赠卡/课'],
  BUY: [1, '购卡/课'],
  RENEW: [2, '续卡/课'],
  UPGRADE: [3, '升卡/课'],
  TRANSFER: [4, '转卡/课'],
  DEPOSIT: [5, '定金充值'],
  MONTHLY: [6, '微信月付主动支付'],
  PENALTY: [8, '违约金'],
})

export const OrderChannel = createCodes({ OWN: [1, '自营'], MEITUAN: [2, '美团/大众'], DOUYIN: [3, '抖音'] })

export const OrderStatus = createCodes({
  UNPAID: [1, '待支付'],
  PAID: [2, '已支付'],
  SERVING: [3, '服务中'],
  DONE: [4, '已完成'],
  CANCELLED: [5, '已取消'],
})

/** `bizType` of a card's business records, in short and in full. */
export const cardBizTypeLabels: Record<number, string | undefined> = {
  1: '购卡',
  2: '续卡',
  3: '升卡',
  4: '转卡',
  5: '退卡',
}
export const CardBizType = createCodes({
  BUY: [1, '购买会员卡'],
  RENEW: [2, '会员卡续卡'],
  UPGRADE: [3, '会员卡升卡'],
  TRANSFER: [4, '会员卡转卡'],
  CANCEL: [5, '会员卡退卡'],
})

/** `bizType` of a course's business records, in short and in full. */
export const courseBizTypeLabels: Record<number, string | undefined> = {
  1: '购课',
  2: '续课',
  3: '升课',
  4: '转课',
  5: '退课',
}
export const CourseBizType = createCodes({
  BUY: [1, '购买私教课'],
  RENEW: [2, '私教课续课'],
  UPGRADE: [3, '私教课升级'],
  TRANSFER: [4, '私教课转让'],
  CANCEL: [5, '私教课退课'],
})

/** How far a business record is, unless it is a refund (`bizType` 5). */
export const BizProgressStatus = createCodes({
  PAYING: [1, '付款中'],
  APPROVING: [2, '签约审批中'],
  SIGNING: [3, '签署合同中'],
  DONE: [4, '办理完成'],
  FAILED: [5, '办理失败'],
})
export const RefundProgressStatus = createCodes({
  REFUNDING: [1, '退款中'],
  APPROVING: [2, '签约审批中'],
  DONE: [3, '办理成功'],
  REJECTED: [4, '办理失败'],
  FAILED: [5, '退款失败'],
})
