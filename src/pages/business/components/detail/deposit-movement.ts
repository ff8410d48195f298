import { businessApi } from '@/api/business'
import type { DepositRechargeRecord, DepositRefundRecord, DepositUseRecord } from '@/api/business'
import { formatDateTime } from '@/utils/date'
import { firstOf } from '@/utils/records-of'
import type { ApiResponse, PageResult } from '@/utils/request'
import { line, yuan, type DetailLine } from './detail-card'
import { contractLine } from './record-links'

interface Holder {
  userId?: number
  name?: string
  userName?: string
  phone?: string
  photo?: string
}

interface Movement {
  title: string
  person: Holder
  lines: DetailLine[]
}

const receipt = (record: DepositRechargeRecord): Movement => ({
  title: '定金收取详情',
  person: record,
  lines: [
    line('定金收取金额（¥）', yuan(record.orderAmount)),
    line('收取后余额（¥）', yuan(record.afterTotalAmount)),
    line('收取门店', record.receiverStoreName),
    line('收取时间', record.payTime),
    contractLine(record),
  ],
})

const exchange = (record: DepositUseRecord): Movement => ({
  title: '定金兑换详情',
  person: record,
  lines: [
    line('兑换商品名称', record.spuName),
    line('兑换门店', record.receiverStoreName),
    line('兑换业务', record.bizTypeName),
    contractLine(record),
    line('原价（¥）', yuan(record.originPrice)),
    line('售价（¥）', yuan(record.salePrice)),
    line('成交价（¥）', yuan(record.dealPrice)),
    line('定金抵扣金额（¥）', yuan(record.depositAmount)),
    line('实际支付金额（¥）', yuan(record.payAmount)),
    line('业绩归属门店', record.performanceStoreName),
    line('业绩归属人', record.performanceOwnerName),
    line('兑换时间', formatDateTime(record.completeTime)),
    line('兑换后余额（¥）', yuan(record.totalBalance)),
  ],
})

const repayment = (record: DepositRefundRecord): Movement => ({
  title: '定金退款详情',
  person: record,
  lines: [
    line('定金退款金额（¥）', yuan(record.refundAmount)),
    line('退款后余额（¥）', yuan(record.afterTotalAmount)),
    line('退款门店', record.refundStoreName),
    line('退款时间', formatDateTime(record.refundTime)),
    line('退款原因', record.refundReason),
  ],
})

/** One movement of a deposit, by its number, in the store that the list shows. */
export async function findMovement(type: string, orderNo: string, storeId?: number | string) {
  const query = { page: 1, size: 1, orderNo }
  const show = async <T>(page: Promise<ApiResponse<PageResult<T>>>, toMovement: (record: T) => Movement) => {
    const { data } = await firstOf(page)
    return { code: 0, data: data && toMovement(data) }
  }
  if (type === 'receive') return show(businessApi.getRechargePage({ ...query, storeId }), receipt)
  if (type === 'exchange') return show(businessApi.getDepositUsePage({ ...query, performanceStoreId: storeId }), exchange)
  return show(businessApi.getRefundPage({ ...query, refundOrderNo: orderNo, storeId }), repayment)
}
