import { createCodes } from '../lookup'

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
export const ContractSignType = createCodes({ PAPER: [1, '线下签署'], ONLINE: [2, '会员端签署'] })

/** In the order of the status tabs. */
export const ContractStatus = createCodes({
  APPROVING: [10, '审批中'],
  SIGNING: [20, '待签署'],
  MAKING: [21, '合同生成中'],
  IN_FORCE: [30, '已生效'],
  ENDED: [32, '已到期'],
  REVOKED: [31, '已撤销'],
  REJECTED: [11, '审批未通过'],
})
