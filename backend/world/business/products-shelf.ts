import { SaleStoreType, ShelfStatus } from '../../../src/utils/enumerations/product'
import { timeFormat } from '../clock'
import type { Tools } from '../tools'

/** What the lines of both product tables say. */
export interface ProductLine {
  spuId: number
  name: string
  /** Yuan. */
  originPrice: number
  salePrice: number
  /** None: sold in all stores. */
  soldIn?: number[]
  isWithdrawn?: boolean
}

const fen = (yuan: number) => Math.round(yuan * 100)

/** The fields that cards and courses share; the first lines of a table are the oldest products. */
export function shelve({ spuId, name, originPrice, salePrice, soldIn, isWithdrawn }: ProductLine, index: number, { clock }: Tools) {
  const sku = { skuId: spuId * 10 + 1, skuName: name }
  return {
    spuId,
    id: spuId,
    spuName: name,
    name,
    ...sku,
    skuList: [sku],
    saleStoreType: !soldIn ? SaleStoreType.ALL : soldIn.length === 1 ? SaleStoreType.ONE : SaleStoreType.SOME,
    saleStoreIds: soldIn ?? [],
    originPrice: fen(originPrice),
    salePrice: fen(salePrice),
    saleStatus: isWithdrawn ? ShelfStatus.OUT : ShelfStatus.IN,
    createTime: clock.now().subtract(420 - index * 20, 'day').format(timeFormat),
  }
}

/** Whether a store sells a product, or can use a course that was bought as one. */
export const isSoldIn = (product: { saleStoreType: number; saleStoreIds: number[] }, storeId?: number) =>
  !storeId || product.saleStoreType === SaleStoreType.ALL || product.saleStoreIds.includes(storeId)
