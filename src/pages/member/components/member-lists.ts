import {
  memberApi,
  type CardMemberRow,
  type CourseMemberRow,
  type HoldingMembersQuery,
  type LeadRow,
  type LeadsQuery,
} from '@/api/member'
import type { ListDescription, ListFilter, ListScope } from '@/components/business/use-record-list'
import type { FilterColumn, FilterValues } from '@/components/common/filter-drawer/filter-column'
import { toTabs } from '@/components/common/tab-fields'
import { dateFormats, dayjs } from '@/utils/date'
import { MemberType, MemberTypeCode, type MemberKind } from '@/utils/enumerations'
import { dayRange } from '@/utils/list-query'
import {
  createCardMemberListAdapter,
  createCourseMemberListAdapter,
  createLeadListAdapter,
  type MemberItemRow,
} from '@/utils/member-rows'

/** What the three lists of the member tab differ in. */
export interface MemberList<Item, Query> extends ListDescription<Item, Query, MemberItemRow> {
  listType: 'lead' | 'card' | 'course'
  memberType: MemberKind
  tabs: { key: number; name: string }[]
  /** Members of other stores; brand systems have no such tab. */
  crossStoreTab?: number
  filterColumns: () => FilterColumn[]
  /** The day range that "this month" fills. */
  monthField: string
}

const columns = {
  userLevel: { key: 'userLevel', title: '会员分级', type: 'user-level-radio' },
  sourceId: { key: 'sourceId', title: '获客来源', type: 'source-radio' },
  tagId: { key: 'tagId', title: '标签', type: 'tag-radio' },
  customerTagId: { key: 'customerTagId', title: '标签', type: 'tag-radio' },
  intentionId: { key: 'intentionId', title: '消费意向', type: 'intention-radio' },
  storeIds: { key: 'storeIds', title: '归属门店', type: 'selector-store', showNoStoreCheckbox: true },
  staffIds: { key: 'staffIds', title: '跟进人', type: 'selector-staff' },
  createTime: { key: 'createTime', title: '添加时间', type: 'date' },
  firstSignTime: { key: 'firstSignTime', title: '首次签约时间', type: 'date' },
  lastSignTime: { key: 'lastSignTime', title: '最近签约时间', type: 'date' },
} as const satisfies Record<string, FilterColumn>

const { userLevel, sourceId, tagId, customerTagId, intentionId, storeIds, staffIds } = columns
const { createTime, firstSignTime, lastSignTime } = columns
const holderColumns = [
  ...[userLevel, sourceId, customerTagId, intentionId, storeIds, staffIds],
  ...[createTime, firstSignTime, lastSignTime],
]

/** Nothing chosen; lists let several be chosen. */
const emptyFilter: FilterValues = Object.fromEntries(
  Object.values(columns).map(({ key, type }) => [key, type === 'date' || type.startsWith('selector') ? [] : null]),
)

export function defaultFilter({ filterColumns, monthField }: Pick<MemberList<never, never>, 'filterColumns' | 'monthField'>, thisMonth: boolean) {
  const month = [dayjs().startOf('month'), dayjs().endOf('month')].map((day) => day.format(dateFormats.DATE))
  const filter = Object.fromEntries(filterColumns().map(({ key }) => [key, emptyFilter[key]]))
  return thisMonth ? { ...filter, [monthField]: month } : filter
}

const sort = 'create_time,desc'

/** A store system lists its current store unless others are chosen. */
function leadsQuery({ createTime, ...filter }: ListFilter<LeadsQuery>, { tab: leadType, ...scope }: ListScope): LeadsQuery {
  const [beginTime, endTime] = dayRange(createTime)
  const { storeIds = scope.storeIds } = filter
  const noStoreUser = scope.isBrandSystem ? (storeIds ? '0' : '1') : undefined
  return { ...filter, storeIds, noStoreUser, beginTime, endTime, leadType, sort }
}

function holdersQuery(
  { createTime, firstSignTime, lastSignTime, ...filter }: ListFilter<HoldingMembersQuery>,
  scope: ListScope,
  crossStoreTab?: number,
): HoldingMembersQuery {
  const [productBuyTimeBegin, productBuyTimeEnd] = dayRange(createTime)
  const [firstSignTimeBegin, firstSignTimeEnd] = dayRange(firstSignTime)
  const [recentSignTimeBegin, recentSignTimeEnd] = dayRange(lastSignTime)
  const { storeIds = scope.storeIds } = filter
  return {
    ...filter,
    ...(scope.tab === crossStoreTab ? { storeIds: scope.storeIds, anotherStoreIds: filter.storeIds } : { storeIds }),
    ...{ productBuyTimeBegin, productBuyTimeEnd, firstSignTimeBegin, firstSignTimeEnd, recentSignTimeBegin, recentSignTimeEnd },
    tabCode: scope.tab,
    sort,
  }
}

const common = { searchKeys: ['userId'], emptyText: '没有符合条件的会员' }

export const leadsList: MemberList<LeadRow, LeadsQuery> = {
  ...common,
  listType: 'lead',
  memberType: MemberTypeCode.MEMBER,
  searchFor: [MemberType.MEMBER],
  tabs: toTabs({ 0: '全部潜客', 1: '会员卡潜客', 2: '私教潜客' }),
  tabColumns: 3,
  filterColumns: () => [sourceId, tagId, intentionId, storeIds, staffIds, createTime],
  monthField: 'createTime',
  request: memberApi.getLeadsPage,
  toQuery: leadsQuery,
  toRow: createLeadListAdapter().toRow,
}

/** Card and course members are listed alike. */
const holderList = <Item>(
  own: Omit<MemberList<Item, HoldingMembersQuery>, 'tabColumns' | 'filterColumns' | 'monthField' | 'toQuery'>,
): MemberList<Item, HoldingMembersQuery> => ({
  ...common,
  ...own,
  tabColumns: 4,
  filterColumns: () => holderColumns,
  monthField: 'firstSignTime',
  toQuery: (filter, scope) => holdersQuery(filter, scope, own.crossStoreTab),
})

export const cardMemberList = holderList<CardMemberRow>({
  listType: 'card',
  memberType: MemberTypeCode.CARD_MEMBER,
  searchFor: [MemberType.CARD_MEMBER],
  tabs: toTabs({ 0: '全部', 1: '生效中', 2: '即将到期', 3: '已到期', 7: '退卡', 8: '跨店会员' }),
  crossStoreTab: 8,
  request: memberApi.getCardMembersPage,
  toRow: (item) => createCardMemberListAdapter().dataList([item])[0],
})

export const courseMemberList = holderList<CourseMemberRow>({
  listType: 'course',
  memberType: MemberTypeCode.PT_MEMBER,
  searchFor: [MemberType.PT_MEMBER],
  tabs: toTabs({ 0: '全部', 1: '未激活', 2: '生效中', 3: '即将到期', 4: '已到期', 5: '退课', 6: '跨店会员' }),
  crossStoreTab: 6,
  request: memberApi.getCourseMembersPage,
  toRow: (item, { tab }) => createCourseMemberListAdapter().dataList([item], { tabCode: tab })[0],
})
