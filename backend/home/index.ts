import type { ReportGroup, ReportRow } from '../../src/api/home/home-report'
import type { Store } from '../../src/api/store'
import { endpoint, type Requests } from '../endpoint'
import { ids, maybe, record, text, whole } from '../fields'
import { incomesOf } from '../finance/flows'
import { isOneOf, isWithin } from '../lists'
import { Refusal } from '../refusal'
import { figureGroups } from './member-figures'
import { floorAreas } from '../world/stores'
import type { World } from '../world/world'

const params = record({ storeIds: maybe(ids) })
const period = { startDate: maybe(text), endDate: maybe(text) }

const openStores = ({ stores }: World, storeIds?: number[]) =>
  stores.filter(({ id, status }) => status === 1 && isOneOf(id, storeIds))

const answer = ({ clock }: World, reports: Record<string, ReportRow[]>): ReportGroup => ({
  dataUpdateTime: clock.time(),
  reports: Object.entries(reports).map(([reportCode, data]) => ({ reportCode, data })),
})

const rowOf = ({ id, name }: Store, figures: ReportRow): ReportRow => ({ store_id: id, store_name: name, ...figures })

/** People whose last passage today led them in. */
function countInside({ entries, clock }: World, storeId: number) {
  const last = new Map<number, { storeId: number; inOutType: number }>()
  for (const entry of entries) if (entry.updateTime.startsWith(clock.day())) last.set(entry.personId, entry)
  return [...last.values()].filter((entry) => entry.inOutType === 1 && entry.storeId === storeId).length
}

/** What came in there in those days, in fen. */
const incomeOf = (world: World, store: number, startDate?: string, endDate?: string) =>
  incomesOf(world)
    .filter(({ storeId, time }) => storeId === store && isWithin(time, startDate, endDate))
    .reduce((sum, { amount }) => sum + amount, 0)

/** From the highest class on: the floor area from which a store belongs to it. */
const areaClasses = [3000, 2000, 1000, 500]
const areaClassOf = (area: number) => areaClasses.findIndex((least) => area >= least) + 1

const visitors = (world: World, storeIds?: number[], startDate?: string, endDate?: string) =>
  openStores(world, storeIds).map((store) =>
    rowOf(store, {
      user_count: world.entries.filter(
        ({ storeId, inOutType, updateTime }) =>
          storeId === store.id && inOutType === 1 && isWithin(updateTime, startDate, endDate),
      ).length,
      stat_date: endDate,
    }),
  )

export const homeRequests = {
  'POST /report/index/queryReportData': endpoint(
    { groupCode: text, params, ...period },
    ({ groupCode, params: { storeIds }, startDate, endDate }, call) => {
      if (groupCode === 'userIn') return answer(call.world, { userIn: visitors(call.world, storeIds, startDate, endDate) })
      const group = figureGroups[groupCode]
      if (!group) throw new Refusal(`没有这组数据：${groupCode}`)
      const figures = Object.entries(group(call, storeIds)).map(([reportCode, row]) => [reportCode, [row]])
      return answer(call.world, Object.fromEntries(figures))
    },
  ),

  'POST /report/index/queryAreaRank': endpoint(
    { areaType: maybe(whole), params, ...period },
    ({ areaType, params: { storeIds }, startDate, endDate }, { world }) => {
      const stores = openStores(world, storeIds).filter(
        ({ id }) => !areaType || areaClassOf(floorAreas[id]) === areaType,
      )
      const rows = stores.map((store) => {
        const yuan = incomeOf(world, store.id, startDate, endDate) / 100
        return rowOf(store, { area_ratio: (yuan / floorAreas[store.id]).toFixed(2), stat_date: endDate })
      })
      return answer(world, { areaRank: rows })
    },
  ),

  'POST /report/rank/presenceRank': endpoint({}, (_, { world }) => {
    const rows = openStores(world)
      .map((store) => ({ store, count: countInside(world, store.id) }))
      .sort((a, b) => b.count - a.count)
      .map(({ store, count }, index) => rowOf(store, { user_count: count, rank_no: index + 1 }))
    return answer(world, { presenceRank: rows })
  }),
} satisfies Requests
