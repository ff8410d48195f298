import type { BusinessRecord } from '@/api/business'
import { CardBizType, ContractSignType, ContractStatus, OrderStatus } from '@/utils/enumerations'
import { contractOpener, openOrderDetail } from '@/utils/record-navigation'
import type { DetailFact } from '@/components/common/fact-cards'
import { line, link, linkColor, type DetailLine } from './detail-card'
import { openAttachment } from './open-attachment'

/** The order, or the refund, that a business was paid with. */
export function orderFacts(record: BusinessRecord): DetailFact[] {
  const { orderNo, orderStatus, bizType } = record
  return [
    { label: '订单编号', value: orderNo, open: orderNo ? () => openOrderDetail(record, bizType === CardBizType.CANCEL) : undefined },
    { label: '订单状态', value: OrderStatus.get(orderStatus) },
  ]
}

export function contractLine(record: { contractNo?: string; orderNo?: string }): DetailLine {
  const open = contractOpener(record)
  return open ? link('合同编号', record.contractNo, open) : line('合同编号', record.contractNo)
}

export function contractLines(record: BusinessRecord, open: string): DetailLine[] {
  const { contractStatus, signType, contractPdf } = record
  return [
    contractLine(record),
    line('合同状态', ContractStatus.get(contractStatus)),
    line('签约方式', ContractSignType.get(signType)),
    { ...line('合同附件', open, linkColor), open: () => openAttachment(contractPdf) },
  ]
}
