import { passTime, type HoldingRecords } from '../business/holdings'
import { giveTrials, makeBlackList, makeEntries, makeFollowUps, makeLeaves } from './history'
import { passLeaveDays } from './leaves'
import { makePersons } from './persons'
import { countFollowed, isLead, makeUserTags, type MemberRecords } from './records'
import type { PeopleRecords } from '../staff/people'
import type { ProductRecords } from '../business/products'
import type { StoredFile } from '../files'
import { makeEsign, type EsignRecords } from '../finance/esign'
import { makeMoney, type MoneyRecords } from '../finance/money'
import { handOutCoupons } from '../marketing/coupons'
import { makeHistory } from '../order/demo'
import { passOrderTime, signedOnline } from '../order/orders'
import { makeSales, type SaleRecords } from '../order/sales'
import { Random } from '../random'
import type { Tools } from '../tools'

export * from './records'

type Records = MemberRecords & HoldingRecords & MoneyRecords & SaleRecords & EsignRecords

/** Every test starts a fresh club: a copy of the last one costs a fraction of making it again. */
let lastMade: { key: string; records: Records; files: [string, StoredFile][] } | undefined

/** Everyone whom the club knows, with all that they hold and did. */
export function makeMembers(tools: Tools, people: PeopleRecords, products: ProductRecords, count: number): Records {
  const key = [tools.clock.time(), tools.files.host, count].join()
  // Chance of their own: the same people come whatever else the club gets.
  if (lastMade?.key !== key) {
    const records = meet({ ...tools, random: new Random() }, people, products, count)
    lastMade = { key, records, files: tools.files.all() }
  }
  for (const [name, file] of lastMade.files) tools.files.put(name, file) // files belong to one club
  const records = structuredClone(lastMade.records)
  countFollowed(people.staff, records.members)
  return records
}

function meet(tools: Tools, people: PeopleRecords, products: ProductRecords, count: number): Records {
  const members = makePersons(tools, people, count)
  const sold = { ...makeMoney(tools, people), ...makeSales(), members, cards: [], courses: [], gifts: [] }
  const records: MoneyRecords & SaleRecords & HoldingRecords & Pick<MemberRecords, 'members' | 'gifts'> = sold
  const club = { ...records, ...products, brandSettings: people.brandSettings }
  handOutCoupons(tools, club)
  makeHistory(tools, club)
  giveTrials(tools, members, records, products)
  const all: Records = {
    ...records,
    ...makeEsign(tools, signedOnline(records.orders)),
    userTags: makeUserTags(),
    followUps: makeFollowUps(tools, members),
    leaves: makeLeaves(tools, members, records, people),
    leaveDelays: [],
    entries: makeEntries(tools, records),
    ...makeBlackList(tools, members, people),
  }
  passMemberTime(all, tools.clock.time())
  passOrderTime({ ...all, ...club }, tools.clock.time())
  for (const person of members)
    if (!isLead(person) && person.userId % 3 === 0) person.photo = tools.files.portrait(person.userId, person.gender)
  return all
}

/** What the clock has done since the last look: leaves began and ended, cards and courses ran out. */
export function passMemberTime(records: MemberRecords & HoldingRecords, now: string) {
  passLeaveDays(records, now.slice(0, 10))
  for (const held of records.cards) passTime(held, now)
  for (const held of records.courses) passTime(held, now)
}
