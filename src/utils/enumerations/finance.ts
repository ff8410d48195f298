import { createCodes } from '../lookup'

export const PayChannel = createCodes({
  OWN: [1, '自营'],
  MEITUAN: [2, '美团/大众'],
  DOUYIN: [3, '抖音'],
  WECHAT: [4, '微信'],
})

export const PaymentType = createCodes({
  SCAN: [1, '收钱吧'],
  DEPOSIT: [2, '定金'],
  STORED_VALUE: [3, '储值卡'],
  POINTS: [4, '积分'],
  COUPON: [5, '优惠券'],
  CASH: [6, '现金支付'],
  MEITUAN: [7, '美团/大众点评'],
  DOUYIN: [8, '抖音'],
  MONTHLY: [9, '微信月付'],
})

export const RefundEvent = createCodes({
  CANCELLED: [1, '退卡退款'],
  REJECTED: [2, '审批未通过退款'],
  DEPOSIT: [3, '定金退款'],
  MONTHLY: [4, '月付首笔付款退款'],
  MALL: [5, '会员商城退款'],
})

export const RefundWay = createCodes({ ONLINE: [1, '线上退款'], OFFLINE: [2, '线下退款'] })

export const RefundChannel = createCodes({ SCAN: [1, '收钱吧'], WECHAT: [2, '微信'], ALIPAY: [3, '支付宝'] })

export const RefundStatus = createCodes({
  PENDING: [1, '待退款'],
  DONE: [2, '退款成功'],
  FAILED_ONLINE: [3, '线上退款失败'],
  FAILED: [4, '退款失败'],
})

/** `approveStatus` of a refund. */
export const ApproveStatus = { APPROVED: 1, WAITING: 2, REJECTED: 3 } as const

/** `refundType` of a course refund. */
export const RefundType = createCodes({ OTHER_WAY: [1, '非原退'], SAME_WAY: [2, '原路退款'] })

/** `orderBizType` of money coming in. */
export const IncomeFlowType = createCodes({
  BUY: [1, '购卡/课'],
  RENEW: [2, '续卡/课'],
  UPGRADE: [3, '升卡/课'],
  TRANSFER: [4, '转卡/课'],
  MEITUAN: [11, '美团/大众点评核销'],
  DOUYIN: [12, '抖音核销'],
  RECEIPT: [21, '收入补录'],
  FIRST_MONTH: [31, '月付首笔付款'],
  MONTHLY: [32, '月付单期付款'],
  MALL: [41, '商城订单'],
})

/** `bizType` of money going out. */
export const ExpenseFlowType = createCodes({
  CANCEL: [1, '退卡/课'],
  FEE: [2, '支付手续费'],
  MEITUAN_FEE: [3, '美团核销手续费'],
  DOUYIN_FEE: [4, '抖音核销手续'],
  MONTHLY: [5, '月付退款'],
  MALL: [6, '商城订单退款'],
  HALFWAY: [7, '签约中途退款'],
})

/** `channel` of a voucher write-off. */
export const GroupBuyPlatform = createCodes({ MEITUAN: [1, '美团/大众点评'], DOUYIN: [2, '抖音'] })

export const VerifyChannel = createCodes({ ON_SITE: [1, '现场核销'], MEMBER_APP: [2, '会员端核销'] })

export const WriteOffStatus = createCodes({ DONE: [1, '核销成功'] })
