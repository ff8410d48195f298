import type { DictEntry } from '../src/api/dict'
import { Refusal } from './refusal'
import type { World } from './world/world'

/** Records hold ids; who or what stands behind them is read when they are shown. 0 and unknown ids have no name. */
export const personOf = (world: World, userId?: number) => world.members.find((person) => person.userId === userId)
/** The same for a request that needs the member. */
export function memberOf(world: World, userId: number) {
  const person = personOf(world, userId)
  if (!person) throw new Refusal('会员不存在')
  return person
}
export const storeName = (world: World, storeId?: number) => world.stores.find((store) => store.id === storeId)?.name
export const staffName = (world: World, staffId?: number) => world.staff.find((staff) => staff.id === staffId)?.name
/** By account: createUser and the like. */
export const operatorName = (world: World, operatorId?: number) =>
  world.staff.find((staff) => staff.operatorId === operatorId)?.name
export const entryName = (entries: DictEntry[], entryId: number) => entries.find(({ id }) => id === entryId)?.name ?? ''
