import { createLookup } from '../lookup'

/** What a contract approval is about, in the order of its filter. */
export const contractFlowItems: Record<string, string | undefined> = {
  member_card_buy: '购卡/课',
  member_card_renew: '续卡/课',
  member_card_upgrade: '升卡/课',
  member_card_transfer: '转卡/课',
  member_balance_deposit: '定金充值',
  member_club_buy: '购买俱乐部会员合同',
}

/** What a refund approval is about, in the order of its filter. */
export const refundFlowItems: Record<string, string | undefined> = {
  member_club_refund: '俱乐部入会费订单退款',
  member_card_refund: '退卡/课退款',
  ali_autopay_first_order_refund: '支付宝月付首笔订单退款',
  member_balance_refund: '定金订单退款',
  mall_order_refund: '会员商城退款',
}

/** `bizFlowItem` of approvals. */
export const BizFlowItem = { ...contractFlowItems, ...refundFlowItems }

/** `signType` or `contractSignType`. */
export const ContractSignType = createLookup([
  { id: 1, name: '线下签署' },
  { id: 2, name: '会员端签署' },
])

/** In the order of the status tabs. */
export const ContractStatus = createLookup([
  { id: 10, name: '审批中' },
  { id: 20, name: '待签署' },
  { id: 21, name: '合同生成中' },
  { id: 30, name: '已生效' },
  { id: 32, name: '已到期' },
  { id: 31, name: '已撤销' },
  { id: 11, name: '审批未通过' },
])
