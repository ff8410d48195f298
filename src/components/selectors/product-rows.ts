import type { CardProduct, CourseProduct } from '@/api/business'
import { CardKind, CardType } from '@/utils/enumerations'

/** A product as the selector lists it; those of the page's own lists may have any of these fields. */
export interface ProductRow {
  id?: number | string
  name?: string
  spuName?: string
  categoryName?: string
  cardType?: number | string
  cardKind?: number | string
  cardTag?: number | string
  cardTagName?: string
  content?: string
}

export function productRow(product: CardProduct | CourseProduct): ProductRow {
  const name = product.spuName || product.name || ''
  return { ...product, id: product.spuId || product.id, name, spuName: name }
}

const nameIn = (lookup: Pick<typeof CardType, 'get'>, code: number | string) => lookup.get(Number(code)) ?? String(code)

export function productTags(row: ProductRow, isCard: boolean): string[] {
  if (!isCard) return row.categoryName ? [row.categoryName] : []
  return [
    row.cardType && nameIn(CardType, row.cardType),
    row.cardKind && nameIn(CardKind, row.cardKind),
    row.cardTag && row.cardTagName,
  ].filter((tag) => typeof tag === 'string' && tag !== '') as string[]
}
