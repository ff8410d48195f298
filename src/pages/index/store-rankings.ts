import type { ReportRow } from '@/api/home/home-report'
import { dayjs, formatDateOnly } from '@/utils/date'
import { toNumberOr } from '@/utils/decimal'

export interface RankingRow {
  store: string
  value: number
}

const shown = 5
const storeOf = ({ store_name, store_id }: ReportRow) => String(store_name || store_id || '')

/** The best stores, by the newest row of each; a store without a value isn't ranked. */
export function topStores(rows: ReportRow[], field: string): RankingRow[] {
  const newest = new Map<string, ReportRow>()
  for (const row of rows) {
    const store = storeOf(row)
    const kept = newest.get(store)
    if (store && (!kept || String(row.stat_date ?? '') >= String(kept.stat_date ?? ''))) newest.set(store, row)
  }
  return [...newest]
    .map(([store, row]) => ({ store, value: toNumberOr(row[field]) }))
    .filter(({ value }) => value > 0)
    .sort((a, b) => b.value - a.value)
    .slice(0, shown)
}

/** Who is inside now: ranked by the service, also stores that stand empty. */
export const presentStores = (rows: ReportRow[]): RankingRow[] =>
  rows
    .filter(storeOf)
    .map((row, index) => ({ row, rank: toNumberOr(row.rank_no) || index + 1 }))
    .sort((a, b) => a.rank - b.rank)
    .slice(0, shown)
    .map(({ row }) => ({ store: storeOf(row), value: toNumberOr(row.user_count) }))

export function lastMonthRange() {
  const month = dayjs().subtract(1, 'month')
  return {
    startDate: formatDateOnly(month.startOf('month').valueOf()),
    endDate: formatDateOnly(month.endOf('month').valueOf()),
  }
}

/** The day of an update, in words where it can be read. */
export function updateDay(time: string) {
  const [, year, month, day] = /^(\d{4})[-/年](\d{1,2})[-/月](\d{1,2})/.exec(time) ?? []
  return year ? `${year}年${month}月${day}日` : time.split(/[ T]/)[0]
}
