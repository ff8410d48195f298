import type { Id } from './same-id'

interface ProductRow {
  spuId?: Id
  spuName?: string
  skuId?: Id
  skuName?: string
  /** Its units of sale. */
  skuList?: { skuId?: Id; skuName?: string }[]
}

interface SkuNames {
  spuId?: string
  spuName: string
  skuId?: string
  skuName: string
}

export const firstSku = <T extends ProductRow>(row: T): NonNullable<T['skuList']>[number] | undefined =>
  row.skuList?.[0]

/** Prices, amounts and the like may stand in the first unit of sale: there they count. */
export const withFirstSku = <T extends ProductRow>(row: T): T => ({ ...row, ...firstSku(row) })

const idText = (id?: Id) => (id ? String(id) : undefined)

/** The same with ids as text, and names that are never missing. */
export function normalizeSkuItem<T extends ProductRow>(row: T): Omit<T, keyof SkuNames> & SkuNames {
  const sku = firstSku(row)
  return {
    ...withFirstSku(row),
    spuId: idText(row.spuId),
    spuName: row.spuName || '',
    skuId: idText(row.skuId) ?? idText(sku?.skuId),
    skuName: row.skuName || sku?.skuName || '',
  }
}

export const normalizeSkuItems = <T extends ProductRow>(rows?: T[] | null) => (rows ?? []).map(normalizeSkuItem<T>)

/** Products as selectors list them. */
export const productOptions = <T extends ProductRow>(rows?: T[] | null) =>
  normalizeSkuItems(rows).map((row) => ({ ...row, id: row.spuId, name: row.spuName }))
