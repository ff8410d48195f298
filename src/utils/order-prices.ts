import { calcDecimal } from './decimal'

/** All amounts are whole fen. */

/** What `count` units cost when `price` buys `unitsPerPrice` of them. Halves round up; nothing sold costs less than 1 fen. */
export function priceOf(count: number, price = 0, unitsPerPrice = 1) {
  if (!(count > 0 && price > 0 && unitsPerPrice > 0)) return 0
  return Math.max(1, calcDecimal(count * price, unitsPerPrice, '/', 0))
}

export interface Deductions {
  /** Taken off by hand. */
  manual?: number
  /** Face value of the chosen coupon. */
  coupon?: number
  /** What the holding that is given up is still worth. */
  residual?: number
  /** The member's free deposit, if it is to be used. */
  deposit?: number
}

/** From the sale price to what the member pays. Nothing takes off more than is left. */
export function settle(salePrice: number, { manual = 0, coupon = 0, residual = 0, deposit = 0 }: Deductions) {
  const take = (amount: number, from: number) => Math.max(0, Math.min(amount, from))
  const reduced = salePrice - manual
  const couponAmount = take(coupon, reduced)
  const orderAmount = Math.max(0, reduced - couponAmount)
  const residualAmount = take(residual, orderAmount)
  const depositAmount = take(deposit, orderAmount - residualAmount)
  return {
    couponAmount,
    /** The deal price. */
    orderAmount,
    residualAmount,
    depositAmount,
    payAmount: orderAmount - residualAmount - depositAmount,
  }
}
