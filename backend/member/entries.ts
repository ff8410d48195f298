import type { EntryRecord } from '../../src/api/member'
import { InOutType, LeaveEndWay, LeaveStatus } from '../../src/utils/enumerations/member'
import { endpoint, type Requests } from '../endpoint'
import { id, maybe, number, paging, text, whole } from '../fields'
import { isWithin, matches, pageOf } from '../lists'
import { personOf, storeName } from '../names'
import { Refusal } from '../refusal'
import { activate, giveBackUnits, isFrozen, isLeft, isPeriodCard, isWaiting, takeUnits } from '../world/business/holdings'
import { clubTime } from '../world/clock'
import { dictionaries } from '../world/dictionaries'
import { endLeave, isOnLeave } from '../world/member/leaves'
import type { Entry } from '../world/member/records'
import type { World } from '../world/world'
import { simpleRow } from './rows'

const byHand = dictionaries.iot_entry_method.find(({ name }) => name === '手动录入')!.code

function showEntry(world: World, { storeId, cardId: _card, ...entry }: Entry): EntryRecord {
  const { userId: personId, ...person } = simpleRow(personOf(world, entry.personId)!)
  return { ...entry, ...person, personId, storeName: storeName(world, storeId) }
}

/** The card that lets somebody in. */
function usableCard(world: World, userId: number, cardId: number) {
  const card = world.cards.find((held) => held.cardId === cardId && held.userId === userId)
  if (!card) throw new Refusal('该会员没有这张会员卡')
  if (!isLeft(card)) throw new Refusal('该会员卡已经结束')
  if (isFrozen(card) && !isOnLeave(card)) throw new Refusal('该会员卡正在办理其他业务')
  if (world.blackList.some((listed) => listed.userId === userId)) throw new Refusal('该会员在黑名单中，不能入场')
  return card
}

/** Whoever comes in is back. */
function endRunningLeave(world: World, userId: number) {
  const leave = world.leaves.find((entry) => entry.userId === userId && entry.status === LeaveStatus.RUNNING)
  if (leave) endLeave(world, leave, { endWay: LeaveEndWay.ENTRY, endTime: world.clock.time() })
}

export const memberEntryRequests = {
  'GET /cardMember/inOutRecord/search/page': endpoint(
    {
      ...paging,
      inOutType: whole,
      personId: maybe(id),
      spuId: maybe(id),
      storeId: maybe(id),
      entryMethod: maybe(text),
      startTime: maybe(text),
      endTime: maybe(text),
    },
    ({ page, size, inOutType, personId, spuId, storeId, entryMethod, startTime, endTime }, { world }) => {
      const wanted = { inOutType, personId, spuId, storeId, entryMethod }
      const rows = world.entries.filter(
        (entry) => matches(entry, wanted) && isWithin(entry.updateTime, startTime, endTime),
      )
      const result = pageOf(rows, { page, size, sort: 'update_time,request_no,desc' })
      return { ...result, records: result.records.map((entry) => showEntry(world, entry)) }
    },
  ),

  'POST /cardMember/inOutRecord/edit/singIn': endpoint(
    { personId: id, cardId: id, inTime: number, spuId: id, skuId: text, cardType: maybe(whole) },
    ({ personId, cardId, inTime }, { world }) => {
      const card = usableCard(world, personId, cardId)
      endRunningLeave(world, personId)
      if (isWaiting(card)) activate(card, world.clock.time())
      const deductionValue = isPeriodCard(card) ? 0 : 1
      if (deductionValue) takeUnits(card, deductionValue)
      world.entries.push({
        requestNo: String(Math.max(9_000_000_000, ...world.entries.map(({ requestNo }) => Number(requestNo))) + 1),
        personId,
        cardId,
        storeId: card.useStoreId || personOf(world, personId)!.storeId,
        spuId: card.spuId,
        cardName: card.spuName,
        inOutType: InOutType.IN,
        entryMethod: byHand,
        updateTime: clubTime(inTime),
        deductionValue,
      })
    },
  ),

  'POST /cardMember/inOutRecord/edit/cancel': endpoint({ recordId: text }, ({ recordId }, { world }) => {
    const entry = world.entries.find(({ requestNo, inOutType }) => requestNo === recordId && inOutType === InOutType.IN)
    if (!entry) throw new Refusal('该入场记录不存在或已取消')
    world.entries.splice(world.entries.indexOf(entry), 1)
    const card = world.cards.find(({ cardId }) => cardId === entry.cardId)
    if (card) giveBackUnits(card, entry.deductionValue, world.clock.time())
  }),
} satisfies Requests
