import { OrderStatus, type OrderType } from '../../src/utils/enumerations/order'
import { id, maybe, text, whole } from '../fields'
import { Refusal } from '../refusal'
import type { Held } from '../world/business/holdings'
import { refuseUnlessOpen, type Order } from '../world/order/sales'
import type { World } from '../world/world'

/** What every order says of the people and stores concerned. Names are read from the records, whatever the form says. */
export const parties = {
  orderType: text,
  userId: id,
  userName: text,
  phone: maybe(text),
  storeId: maybe(id),
  storeName: maybe(text),
  staffId: maybe(id),
  staffName: maybe(text),
  coachId: maybe(id),
  coachName: maybe(text),
  remark: maybe(text),
}

export const product = { spuId: id, spuName: text, skuId: id, skuName: text }

export const performance = {
  performanceStoreId: maybe(id),
  performanceStoreName: maybe(text),
  performanceOwnerId: maybe(id),
  performanceOwnerName: maybe(text),
}

/** What the form saw of the holding, in fen. */
export const remainder = { availableCount: maybe(whole), availableValue: maybe(whole) }

export function refuseIf(isWrong: unknown, reason: string) {
  if (isWrong) throw new Refusal(reason)
}

/** The app works in yuan with two decimals: a fen may get lost on the way. */
export const differ = (one: number, other: number) => Math.abs(one - other) > 1

export function refuseListed(world: World, userId: number) {
  refuseIf(
    world.blackList.some((entry) => entry.userId === userId),
    '该会员状态异常，请联系门店工作人员',
  )
}

/** The member's own card or course, in a state that allows the business. */
export function holdingFor(held: Held[], cardId: number | undefined, userId: number, kind: OrderType) {
  const found = held.find((entry) => entry.cardId === cardId)
  if (found?.userId !== userId) throw new Refusal('该会员没有这张卡或这门课')
  refuseUnlessOpen(found, kind)
  return found
}

/** A form that is sent again replaces the order that nobody has paid. */
export function cancelUnpaid(world: World, { kind, userId }: Pick<Order, 'kind' | 'userId'>) {
  for (const order of world.orders)
    if (order.kind === kind && order.userId === userId && order.status === OrderStatus.UNPAID)
      order.status = OrderStatus.CANCELLED
}
