import { expect, test } from 'vitest'
import type { ExperienceRecord } from '../../src/api/business'
import type { EntryRecord } from '../../src/api/member'
import { LeaveStatus } from '../../src/utils/enumerations/member'
import type { PageResult } from '../../src/utils/request'
import { signedIn } from '../test-client'
import { FreezeSource, FinishSource, type HeldCard } from '../world/business/holdings'

const [countCard, periodCard] = [1, 2]

/** A club, and a running card of somebody who is in the club today. */
function club(cardKind = countCard, change: Partial<HeldCard> = {}) {
  const client = signedIn()
  const { world, send } = client
  const card = world.cards.find(
    (held) => held.cardKind === cardKind && held.status === 2 && held.freezeStatus !== 2 && held.availableCount > 3,
  )!
  Object.assign(card, change)
  const { userId: personId, cardId, spuId, cardType } = card
  const enter = (inTime = '2026-03-18T23:40:00+08:00') =>
    send('POST /cardMember/inOutRecord/edit/singIn', { personId, cardId, inTime: Date.parse(inTime), spuId: String(spuId), skuId: '1', cardType })
  const entries = (filter: object = {}) =>
    send<PageResult<EntryRecord>>('GET /cardMember/inOutRecord/search/page', { page: 0, size: 10, inOutType: 1, personId, ...filter }).records
  const cancel = (recordId: string) => send('POST /cardMember/inOutRecord/edit/cancel', { recordId })
  return { ...client, card, enter, entries, cancel }
}

test('an entry takes a visit from a count card, and gives it back when it is cancelled', () => {
  const { card, enter, entries, cancel } = club()
  const { availableCount, availableBuyCount, availableDonateCount } = card
  enter()
  expect(card.availableCount).toBe(availableCount - 1)
  const [entry] = entries()
  expect(entry).toMatchObject({ updateTime: '2026-03-18 23:40:00', entryMethod: '3', deductionValue: 1, cardName: card.spuName })

  cancel(entry.requestNo)
  expect(card).toMatchObject({ availableCount, availableBuyCount, availableDonateCount })
  expect(entries().map(({ requestNo }) => requestNo)).not.toContain(entry.requestNo)
  expect(() => cancel(entry.requestNo)).toThrow('已取消')
  expect(card.availableCount).toBe(availableCount)
})

test('the last visit ends a card; cancelled, the card runs on', () => {
  const { card, enter, entries, cancel } = club(countCard, { availableCount: 1, availableBuyCount: 1, availableDonateCount: 0 })
  enter()
  expect(card).toMatchObject({ status: 3, finishSource: FinishSource.USED_UP })
  expect(() => enter()).toThrow('已经结束')
  cancel(entries()[0].requestNo)
  expect(card).toMatchObject({ status: 2, finishSource: undefined, availableCount: 1 })
})

test('a card that was given back since gets nothing', () => {
  const { card, enter, entries, cancel } = club()
  enter()
  Object.assign(card, { status: 3, finishSource: FinishSource.CANCELLED, availableCount: 0 })
  cancel(entries()[0].requestNo)
  expect(card).toMatchObject({ status: 3, availableCount: 0 })
})

test('an entry ends the leave; a period card loses nothing', () => {
  const { world, card, send, enter, entries } = club(periodCard)
  const leave = { userId: card.userId, userName: '', phone: '', storeName: '', remark: '', applyOperatoreName: '' }
  for (const entry of world.leaves) if (entry.userId === card.userId) entry.status = LeaveStatus.CANCELLED
  send('POST /memberLeave/edit/add', { ...leave, leaveStartTime: '2026-03-18', leaveEndTime: '2026-03-30' })
  expect(card.freezeSource).toBe(FreezeSource.LEAVE)
  enter()
  expect(card.freezeStatus).toBe(1)
  expect(world.leaves.at(-1)).toMatchObject({ status: LeaveStatus.ENDED, endWay: 4 })
  expect(entries()[0].deductionValue).toBe(0)
})

test('a card held by an order and a person on the blacklist stay outside', () => {
  const { world, card, enter } = club(countCard, { freezeStatus: 2, freezeSource: FreezeSource.RENEW })
  expect(() => enter()).toThrow('正在办理')
  Object.assign(card, { freezeStatus: 1, freezeSource: undefined })
  world.blackList.push({ id: 999, userId: card.userId, remark: '', createUser: 1, createTime: '2026-03-01 10:00:00' })
  expect(() => enter()).toThrow('黑名单')
})

test('the use of a trial card is listed as long as its entry stands', () => {
  const { card, enter, entries, cancel, send } = club(countCard, { cardType: 3 })
  const trials = () =>
    send<PageResult<ExperienceRecord>>('GET /cardBusiness/search/experiencePage', { page: 0, size: 100, cardId: card.cardId }).records
  const before = trials().length
  enter()
  expect(trials()).toHaveLength(before + 1)
  cancel(entries()[0].requestNo)
  expect(trials()).toHaveLength(before)
})
