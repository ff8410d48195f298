import type { ComputedRef } from 'vue'
import { iotApi, type EntryQuery } from '@/api/device/iot'
import type { EntryRecord } from '@/api/member'
import { one, type ListDescription } from '@/components/business/use-record-list'
import type { FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { InOutType, MemberType } from '@/utils/enumerations'
import type { GridCell } from '@/utils/grid'
import { dayRange } from '@/utils/list-query'
import type { Lookup } from '@/utils/lookup'
import { createMemberListAdapter } from '@/utils/member-rows'

export const entryTabs = [
  { key: 0, title: '入场记录' },
  { key: 1, title: '出场记录' },
]
export const isEntry = ({ inOutType }: Pick<EntryRecord, 'inOutType'>) => inOutType === InOutType.IN

/** What a row says of a passage. */
export function passageFacts(record: EntryRecord, methods: Pick<Lookup, 'get'>): GridCell[] {
  const way = isEntry(record) ? '入场' : '出场'
  return [
    { label: `${way}时间`, value: record.updateTime, class: 'wide' },
    { label: `${way}门店`, value: record.storeName ?? '', class: 'wide' },
    { label: `${way}方式`, value: methods.get(record.entryMethod) ?? '', class: 'wide' },
  ]
}

const { toRow } = createMemberListAdapter<EntryRecord>(() => [])

export const entryList = (methods: ComputedRef<Lookup>): ListDescription<EntryRecord, EntryQuery, ReturnType<typeof toRow>> => ({
  searchFor: [MemberType.CARD_MEMBER],
  searchKeys: ['userId'],
  filtersOfTab: ['storeId', 'spuId', 'entryMethod', 'timeData'],
  defaultFilter: ({ isBrandSystem, storeId }) => ({ storeId: isBrandSystem ? null : storeId }),
  filterColumns({ tab, isBrandSystem, storeId }): FilterColumn[] {
    const way = tab ? '出场' : '入场'
    const store = isBrandSystem ? one : { disabled: true, resetValue: storeId }
    return [
      { key: 'storeId', title: '门店', type: 'selector-store', attrs: store },
      ...(tab ? [] : [{ key: 'spuId', title: '入场会员卡', type: 'card-select-drawer', attrs: { valueKey: 'spuId', ...one } } as const]),
      { key: 'entryMethod', title: `${way}方式`, type: 'radio', options: methods.value.options },
      { key: 'timeData', title: `${way}时间`, type: 'daterange' },
    ]
  },
  request: iotApi.getMemberInOutRecord,
  toQuery({ userId: personId, timeData, ...filter }, { tab, storeId = filter.storeId }) {
    const [startTime, endTime] = dayRange(timeData)
    return { ...filter, inOutType: tab ? InOutType.OUT : InOutType.IN, personId, storeId, startTime, endTime }
  },
  toRow,
  emptyText: '暂无出入场记录',
})
