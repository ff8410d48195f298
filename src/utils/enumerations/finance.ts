import { createLookup } from '../lookup'
import { OrderChannel } from './order'
import { imageCdnBase } from './system'

export const PayChannel = createLookup([...OrderChannel.list, { id: 4, name: '微信' }])

export const PaymentType = createLookup([
  { id: 1, name: '收钱吧' },
  { id: 2, name: '定金' },
  { id: 3, name: '储值卡' },
  { id: 4, name: '积分' },
  { id: 5, name: '优惠券' },
  { id: 6, name: '现金支付' },
  { id: 7, name: '美团/大众点评' },
  { id: 8, name: '抖音' },
  { id: 9, name: '微信月付' },
])

export const RefundEvent = createLookup([
  { id: 1, name: '退卡退款' },
  { id: 2, name: '审批未通过退款' },
  { id: 3, name: '定金退款' },
  { id: 4, name: '月付首笔付款退款' },
  { id: 5, name: '会员商城退款' },
])

export const RefundWay = createLookup([
  { id: 1, name: '线上退款' },
  { id: 2, name: '线下退款' },
])

export const RefundChannel = createLookup([
  { id: 1, name: '收钱吧' },
  { id: 2, name: '微信' },
  { id: 3, name: '支付宝' },
])

export const RefundStatus = createLookup([
  { id: 1, name: '待退款' },
  { id: 2, name: '退款成功' },
  { id: 3, name: '线上退款失败' },
  { id: 4, name: '退款失败' },
])

/** `refundType` of a course refund. */
export const RefundType = [
  { id: 1, name: '非原退' },
  { id: 2, name: '原路退款' },
]

/** `orderBizType` of money coming in. */
export const IncomeFlowType = createLookup([
  { id: 1, name: '购卡/课' },
  { id: 2, name: '续卡/课' },
  { id: 3, name: '升卡/课' },
  { id: 4, name: '转卡/课' },
  { id: 11, name: '美团/大众点评核销' },
  { id: 12, name: '抖音核销' },
  { id: 21, name: '收入补录' },
  { id: 31, name: '月付首笔付款' },
  { id: 32, name: '月付单期付款' },
  { id: 41, name: '商城订单' },
])

/** `bizType` of money going out. */
export const ExpenseFlowType = createLookup([
  { id: 1, name: '退卡/课' },
  { id: 2, name: '支付手续费' },
  { id: 3, name: '美团核销手续费' },
  { id: 4, name: '抖音核销手续' },
  { id: 5, name: '月付退款' },
  { id: 6, name: '商城订单退款' },
  { id: 7, name: '签约中途退款' },
])

/** `channel` of a voucher write-off. */
export const GroupBuyPlatform = createLookup([
  { id: 1, name: '美团/大众点评', img: `${imageCdnBase}/mainsite-fe/logo-meituan.png` },
  { id: 2, name: '抖音', img: `${imageCdnBase}/mainsite-fe/logo-ticktok.png` },
])

export const VerifyChannel = createLookup([
  { id: 1, name: '现场核销' },
  { id: 2, name: '会员端核销' },
])

export const WriteOffStatus = createLookup([{ id: 1, name: '核销成功' }])
