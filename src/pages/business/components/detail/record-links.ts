import type { BusinessRecord } from '@/api/business'
import { ContractSignType, ContractStatus, OrderStatus } from '@/utils/enumerations'
import { openPage } from '@/utils/navigation'
import { openOrderDetail } from '@/utils/record-navigation'
import { line, link, linkColor, type DetailLine } from './detail-card'
import { openAttachment } from './open-attachment'

const refund = 5

/** The order, or the refund, that a business was paid with. */
export function orderLines(record: BusinessRecord): DetailLine[] {
  const { orderNo, orderStatus, bizType } = record
  return [
    orderNo ? link('订单编号', orderNo, () => openOrderDetail(record, bizType === refund)) : line('订单编号', ''),
    line('订单状态', OrderStatus.get(orderStatus)),
  ]
}

export function contractLines({ contractNo, orderNo, contractStatus, signType, contractPdf }: BusinessRecord, open: string): DetailLine[] {
  return [
    contractNo && orderNo
      ? link('合同编号', contractNo, () => openPage('pages/workbench/contract/detail', { orderNo, isEdit: false }))
      : line('合同编号', contractNo),
    line('合同状态', ContractStatus.get(contractStatus)),
    line('签约方式', ContractSignType.find(({ id }) => id === signType)?.name),
    { ...line('合同附件', open, linkColor), open: () => openAttachment(contractPdf) },
  ]
}
