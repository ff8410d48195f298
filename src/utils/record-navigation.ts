import { MemberType, MemberTypeCode, memberTypePriority, memberTypesMap, PaymentOrderType } from './enumerations'
import { openPage } from './navigation'

/** Opens the profile of a person who may be of several kinds at once. */
export function openMemberDetails(tags: { name: string }[] | null | undefined, userId: number | string) {
  const kinds = (tags ?? []).flatMap(({ name }) => memberTypesMap[name] ?? [])
  const [first] = kinds.sort((a, b) => memberTypePriority[a] - memberTypePriority[b])
  const memberType = first === MemberType.CARD_MEMBER ? MemberTypeCode.CARD_MEMBER : MemberTypeCode.PT_MEMBER
  return openPage('pages/member/details', { id: userId, memberType })
}

/** What the order detail page shows: its `tabType`. */
export const OrderDetailTab = { ORDER: 0, WRITE_OFF: 1, REFUND: 2, INCOME: 3, DEPOSIT: 4, SERVICE: 5 } as const

const sourceTypes = { own: 1, withoutDetail: 2, writeOff: 3 }

interface OrderRow {
  orderNo?: string | null
  orderType?: number | string | null
  sourceType?: number | string | null
}

function orderDetailTab(row: OrderRow) {
  const orderType = Number(row.orderType)
  const sourceType = Number(row.sourceType || sourceTypes.own)
  if (orderType === PaymentOrderType.DEPOSIT) return OrderDetailTab.DEPOSIT
  if (orderType === PaymentOrderType.SERVICE) return OrderDetailTab.SERVICE
  if (orderType === PaymentOrderType.WITHOUT_DETAIL || sourceType === sourceTypes.withoutDetail) return 'none'
  if (sourceType === sourceTypes.writeOff) return OrderDetailTab.WRITE_OFF
  return orderType === PaymentOrderType.CARD_OR_COURSE && sourceType === sourceTypes.own ? OrderDetailTab.ORDER : undefined
}

export function openOrderDetail(row: OrderRow, isRefund = false) {
  if (!row.orderNo) return
  const tabType = isRefund ? OrderDetailTab.REFUND : orderDetailTab(row)
  if (tabType === 'none') return uni.showToast({ title: '暂不支持查看该订单', icon: 'none' })
  if (tabType === undefined) return uni.showToast({ title: '无法识别订单类型', icon: 'none' })
  openPage('pages/workbench/finance-management/order-detail', { id: row.orderNo, tabType })
}

/** Opens the contract of an order, if it has one. */
export const contractOpener = ({ contractNo, orderNo }: { contractNo?: string; orderNo?: string }) =>
  contractNo && orderNo ? () => openPage('pages/workbench/contract/detail', { orderNo, isEdit: false }) : undefined
