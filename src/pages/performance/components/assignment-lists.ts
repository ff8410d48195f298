import type { DictEntry } from '@/api/dict'
import {
  memberApi,
  type AssignmentCardMemberRow,
  type AssignmentCourseMemberRow,
  type AssignmentLeadRow,
} from '@/api/member'
import { memberButtons } from '@/components/business/member-item/buttons'
import type { ListDescription } from '@/components/business/use-record-list'
import { toOptions, type FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { sendWithRoles } from '@/hooks/send-with-roles'
import { useAuthStore } from '@/store/modules/auth.store'
import { useConfigStore } from '@/store/modules/config.store'
import { useDictStore } from '@/store/modules/dict.store'
import { formatFollowers } from '@/utils/business-labels'
import { formatDateTime } from '@/utils/date'
import { MemberType, MemberTypeCode } from '@/utils/enumerations'
import { createGridBuilder } from '@/utils/grid'
import { dayRange } from '@/utils/list-query'
import { createMemberListAdapter, pickRecentCards, type MemberItemRow } from '@/utils/member-rows'
import { isRealId, isSameId, type Id } from '@/utils/same-id'

type Item = AssignmentLeadRow | AssignmentCardMemberRow | AssignmentCourseMemberRow
type Query = Parameters<typeof memberApi.getAssignmentLeadsPage>[0]

interface Pool {
  key: number
  title: string
  /** Its people have a follower: ordinary staff see only their own. */
  isFollowed?: boolean
  /** The filter of these followers is left out. */
  without?: ('staffIds' | 'coachIds')[]
}

const leadPools: Pool[] = [
  { key: 0, title: '我的潜客', isFollowed: true },
  { key: 1, title: '即将掉会员跟进公海', isFollowed: true },
  { key: 2, title: '即将掉私教跟进公海', isFollowed: true },
  { key: 3, title: '会员跟进公海', without: ['staffIds'] },
  { key: 4, title: '私教跟进公海', without: ['coachIds'] },
]
const noStore = 5
const withoutStore: Pool = { key: noStore, title: '无门店潜客', without: ['staffIds', 'coachIds'] }

const memberPools: Pool[] = [
  { key: 0, title: '我的会员', isFollowed: true },
  { key: 9, title: '即将掉会员跟进公海', isFollowed: true },
  { key: 10, title: '即将掉私教跟进公海', isFollowed: true },
  { key: 11, title: '会员跟进公海', without: ['coachIds'] },
  { key: 12, title: '私教跟进公海', without: ['staffIds'] },
  { key: 13, title: '即将到期会员', isFollowed: true },
  { key: 14, title: '已到期会员', isFollowed: true },
]

/** What the lists of the three kinds of people differ in. */
const kinds = {
  lead: {
    memberType: MemberTypeCode.MEMBER,
    listType: 'assignment-lead',
    searchFor: MemberType.MEMBER,
    request: memberApi.getAssignmentLeadsPage,
  },
  card: {
    memberType: MemberTypeCode.CARD_MEMBER,
    listType: 'assignment-card',
    searchFor: MemberType.CARD_MEMBER,
    request: memberApi.getAssignmentCardMembersPage,
  },
  course: {
    memberType: MemberTypeCode.PT_MEMBER,
    listType: 'assignment-pt',
    searchFor: MemberType.PT_MEMBER,
    request: memberApi.getAssignmentCourseMembersPage,
  },
} as const
export type AssignmentKind = keyof typeof kinds

const leadTypes = ({ leadCustomerTypes, customerTags, leadType }: Partial<AssignmentLeadRow> & { leadType?: string }) =>
  (leadCustomerTypes ?? customerTags ?? [])
    .map(({ name }) => name)
    .filter(Boolean)
    .join('、') || leadType

/** The brand's word for where somebody came from; else what the record says. */
export function sourceOf(
  { sourceId, sourceName }: { sourceId?: Id; sourceName?: string },
  sources: readonly Pick<DictEntry, 'id' | 'name'>[],
) {
  const entry = sources.find(({ id }) => isSameId(id, sourceId))
  return entry?.name || sourceName || sourceId || ''
}

const rowsOf = (kind: AssignmentKind, { key, isFollowed = false }: Pool, sources: DictEntry[]) =>
  createMemberListAdapter(
    createGridBuilder<Item>([
      { label: '潜客类型', valueKey: leadTypes, show: () => kind === 'lead' },
      { label: '获客来源', valueKey: (item) => sourceOf(item, sources) },
      { label: '归属门店', valueKey: 'storeName', show: () => key !== noStore },
      { label: '跟进人', valueKey: formatFollowers, show: () => isFollowed },
      {
        label: '最近跟进时间',
        valueKey: ({ followUpInfo }) => formatDateTime(followUpInfo?.recentFollowUpTime),
        show: () => key !== noStore,
      },
    ]),
  )

/** Who gave the last course counts as coach of members who have none. */
function withCoach<T extends Item>(item: T): T {
  if (isRealId(item.coachId) || !('cards' in item)) return item
  const [{ cards }] = pickRecentCards([item])
  return { ...item, coachId: (cards as { coachId?: number }[])[0]?.coachId }
}

const leadTypeOptions = async () => {
  const config = useConfigStore()
  await config.getMemberTypes()
  return toOptions(config.memberTypes.filter(({ bizType }) => bizType === 'lead_type'))
}

/** What can be done with a person of a pool; with many of them when none is given. */
export function assignmentButtons(kind: AssignmentKind, tabCode: number, person: { staffId?: Id; coachId?: Id } = {}) {
  const { isBrandSystem, staffId } = useAuthStore()
  return memberButtons(person, { ...kinds[kind], tabCode, isBrandSystem, staffId, hasPermission: () => false })
}

/** People in pools: those with a follower, those about to lose one, those who wait for one. */
export function assignmentList(kind: AssignmentKind) {
  const { memberType, listType, searchFor, request } = kinds[kind]
  const auth = useAuthStore()
  const { isBrandSystem } = auth
  const isLead = kind === 'lead'
  const pools = !isLead ? memberPools : isBrandSystem ? [...leadPools, withoutStore] : leadPools
  const poolOf = (tab: number) => pools.find(({ key }) => key === tab) ?? { key: tab, title: '' }
  /** Whose people a pool shows; none: everybody's. */
  const followerIn = (tab: number) => (poolOf(tab).isFollowed && !isBrandSystem && !auth.isStoreManager ? auth.staffId : undefined)

  const list: ListDescription<Item, Query, MemberItemRow> = {
    searchFor: [searchFor],
    loadOptions: isLead ? leadTypeOptions : undefined,
    defaultFilter: () => ({ storeIds: [], staffIds: [], coachIds: [] }),
    filterColumns({ tab }, options) {
      const { without = [] } = poolOf(tab)
      const columns: (FilterColumn | false)[] = [
        isLead
          ? { key: 'userTypeTagId', title: '潜客类型', type: 'radio', options }
          : { key: 'sourceId', title: '获客来源', type: 'source-radio' },
        isBrandSystem && tab !== noStore && { key: 'storeIds', title: '归属门店', type: 'selector-store' },
        !without.includes('staffIds') && { key: 'staffIds', title: '会员跟进人', type: 'selector-staff' },
        !without.includes('coachIds') && { key: 'coachIds', title: '私教跟进人', type: 'selector-staff' },
        tab !== noStore && { key: 'recentFollowUpTime', title: '最后一次跟进时间', type: 'daterange' },
      ]
      return columns.filter((column) => !!column)
    },
    // The rows name sources by the brand's dictionary.
    request: async (query, tab) => {
      const people = sendWithRoles(async () => request({ ...query, currentStaffId: followerIn(tab) }))
      const [page] = await Promise.all([people, useDictStore().getSourceList(undefined, false)])
      return page
    },
    toQuery({ recentFollowUpTime, ...filter }, { tab: tabCode, storeIds = filter.storeIds }) {
      const [recentFollowUpTimeBegin, recentFollowUpTimeEnd] = dayRange(recentFollowUpTime)
      const times = { recentFollowUpTimeBegin, recentFollowUpTimeEnd, sort: 'create_time,desc' }
      return { ...(isLead && { userTypeTagId: '' }), ...filter, ...times, tabCode, storeIds }
    },
    toRow(item, { tab }) {
      const { toRow } = rowsOf(kind, poolOf(tab), useDictStore().sourceCache)
      return toRow({ ...withCoach(item), userId: item.userId || item.id! })
    },
    emptyText: '没有符合条件的会员',
  }
  return { memberType, listType, pools, list }
}
