import {
  blackListApi,
  type BlackListHistoryQuery,
  type BlackListHistoryRecord,
  type BlackListQuery,
  type BlackListRecord,
} from '@/api/marketing/black-list'
import { one, type ListDescription, type ListScope } from '@/components/business/use-record-list'
import type { FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { formatDateTimeOrDash } from '@/utils/display-text'
import { anyMember } from '@/utils/enumerations'
import { createGridBuilder, type GridColumn } from '@/utils/grid'
import { dayRange } from '@/utils/list-query'
import { createMemberListAdapter, type MemberItemRow } from '@/utils/member-rows'
import { isSameId } from '@/utils/same-id'

export interface BlackListRow extends MemberItemRow {
  recordId: number
  /** Only of a current entry: whether it may be taken out here. */
  canRemove?: boolean
}

type BlackList<Item, Query> = ListDescription<Item, Query, BlackListRow>

const storeColumn = ({ isBrandSystem }: ListScope): FilterColumn[] =>
  isBrandSystem ? [{ key: 'storeId', title: '归属门店', type: 'selector-store', attrs: one }] : []
const staffColumn = (key: string, title: string): FilterColumn => ({
  key,
  title,
  type: 'selector-staff',
  attrs: { ...one, valueKey: 'operatorId' },
})

const reason: GridColumn<{ storeName?: string; remark?: string }>[] = [
  { label: '归属门店', valueKey: 'storeName', class: 'wide' },
  { label: '备注', valueKey: 'remark', class: 'whole' },
]

const currentRows = createMemberListAdapter(
  createGridBuilder<BlackListRecord>([
    ...reason,
    { label: '添加人', valueKey: 'createUserName', class: 'wide' },
    { label: '添加时间', valueKey: ({ createTime }) => formatDateTimeOrDash(createTime), class: 'wide' },
  ]),
)
const formerRows = createMemberListAdapter(
  createGridBuilder<BlackListHistoryRecord>([
    ...reason,
    { label: '添加人', valueKey: 'addUserName', class: 'wide' },
    { label: '添加时间', valueKey: ({ addTime }) => formatDateTimeOrDash(addTime), class: 'wide' },
    { label: '移除人', valueKey: 'removeUserName', class: 'wide' },
    { label: '移除时间', valueKey: ({ createTime }) => formatDateTimeOrDash(createTime), class: 'wide' },
  ]),
)

/** Whom the clubs refuse now. A store takes out its own members only. */
const current: BlackList<BlackListRecord, BlackListQuery> = {
  searchFor: anyMember,
  searchKeys: ['userId'],
  emptyText: '暂无黑名单会员',
  filterColumns: (scope) => [
    ...storeColumn(scope),
    staffColumn('createUser', '添加人'),
    { key: 'createTime', title: '添加时间', type: 'daterange' },
  ],
  request: blackListApi.blackListPage,
  toQuery({ createTime, ...filter }, { storeId = filter.storeId }) {
    const [createStartTime, createEndTime] = dayRange(createTime)
    return { ...filter, storeId, createStartTime, createEndTime }
  },
  toRow: (record, { isBrandSystem, storeId }) => ({
    ...currentRows.toRow(record),
    canRemove: isBrandSystem || isSameId(record.storeId, storeId),
  }),
}

/** Who has been taken out. */
const former: BlackList<BlackListHistoryRecord, BlackListHistoryQuery> = {
  searchFor: anyMember,
  searchKeys: ['userId'],
  emptyText: '暂无历史记录',
  filterColumns: (scope) => [
    ...storeColumn(scope),
    staffColumn('addUserId', '添加人'),
    staffColumn('removeUserId', '移除人'),
    { key: 'addTime', title: '添加时间', type: 'daterange' },
    { key: 'removeTime', title: '移除时间', type: 'daterange' },
  ],
  request: blackListApi.blackListHistoryPage,
  toQuery({ addTime, removeTime, ...filter }, { storeId = filter.storeId }) {
    const [addStartTime, addEndTime] = dayRange(addTime)
    const [removeStartTime, removeEndTime] = dayRange(removeTime)
    return { ...filter, storeId, addStartTime, addEndTime, removeStartTime, removeEndTime }
  },
  toRow: formerRows.toRow,
}

export const blackListTabs = [
  { key: 1, name: '会员黑名单', list: current },
  { key: 2, name: '历史记录', list: former },
]
