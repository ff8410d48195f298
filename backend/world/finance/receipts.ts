import type { FileAttachment } from '../../../src/api/announcement'
import { addDays } from '../clock'
import { numberFor } from '../order/sales'
import type { Tools } from '../tools'

/** Income that was entered by hand; names of store and staff are read when it is shown. */
export interface Receipt {
  id: number
  orderNo: string
  name: string
  /** Fen. */
  orderAmount: number
  operateTime: string
  storeId: number
  staffId: number
  createTime: string
  files: FileAttachment[]
  remark?: string
}

export function addReceipt(receipts: Receipt[], receipt: Omit<Receipt, 'id' | 'orderNo'>) {
  const id = receipts.length + 1
  receipts.push({ ...receipt, id, orderNo: numberFor('BL', receipt.createTime, id) })
}

/** What, yuan, store, days ago. */
const lines = [
  ['饮料与毛巾零售', 326, 101, 1],
  ['场地短租（周六上午）', 1200, 102, 3],
  ['储物柜押金', 200, 101, 6],
  ['企业团建包场', 5800, 103, 9],
  ['蛋白粉零售', 468, 102, 14],
  ['废旧器械处理', 900, 101, 22],
  ['饮料与毛巾零售', 295.5, 103, 31],
  ['瑜伽垫零售', 0, 102, 45],
] as const

export function makeReceipts({ clock }: Tools) {
  const receipts: Receipt[] = []
  for (const [name, yuan, storeId, daysAgo] of [...lines].reverse()) {
    const day = addDays(clock.day(), -daysAgo)
    addReceipt(receipts, {
      name,
      orderAmount: Math.round(yuan * 100),
      operateTime: `${day} 15:00:00`,
      storeId,
      staffId: 1003 + (storeId - 100),
      createTime: `${day} 20:12:00`,
      files: [],
    })
  }
  return receipts
}
