import { computed, watch } from 'vue'
import { one, useRecordList } from '@/components/business/use-record-list'
import { type FilterColumn, type FilterValues } from '@/components/common/filter-drawer/filter-column'
import { sendWithRoles } from '@/hooks/send-with-roles'
import { useAuthStore } from '@/store/modules/auth.store'
import { TeachingMethod, type MemberType } from '@/utils/enumerations'
import type { ApiResponse, PageResult } from '@/utils/request'

/** What every list of classes is asked with. */
export interface ClassQuery {
  page?: number
  size?: number
  /** The tab. */
  status: number
  courseName?: string
  userId?: number
  coachId?: number | string
  teachingMethod?: number
  storeId?: number | string
}

/** What the lists of classes differ in: bookings, attendance, reviews. */
interface ClassList<Item, Row> {
  tabs: { key: number; name: string }[]
  emptyText: string
  memberTitle: string
  memberKinds?: MemberType[]
  /** Off: head office sees all stores, and so does a coach. */
  hasStoreFilter?: boolean
  /** Further fields of the filter. */
  columns?: (tab: number) => FilterColumn[]
  /** What they send. */
  toQuery?: (filter: FilterValues, tab: number) => object
  request: (query: ClassQuery) => Promise<ApiResponse<PageResult<Item>>>
  toRow: (item: Item, tab: number) => Row
}

export function useClassList<Item, Row>({ hasStoreFilter = true, ...list }: ClassList<Item, Row>) {
  const auth = useAuthStore()
  /** Who is a coach and nothing else sees the own classes. */
  const ownId = computed(() => (auth.isCoach && auth.staffId) || null)

  const page = useRecordList<Item, ClassQuery, Row>({
    tabs: list.tabs,
    searchPlaceholder: '请输入课程名称',
    emptyText: list.emptyText,
    filterColumns: ({ tab, isBrandSystem }) => [
      { key: 'userId', title: list.memberTitle, type: 'selector-member', tagFilter: list.memberKinds },
      { key: 'coachId', title: '上课教练', type: 'selector-coach', attrs: { disabled: auth.isCoach, resetValue: ownId.value } },
      { key: 'teachingMethod', title: '授课方式', type: 'radio', options: TeachingMethod.options },
      ...(list.columns?.(tab) ?? []),
      ...(isBrandSystem && hasStoreFilter ? [{ key: 'storeId', title: '门店', type: 'selector-store', attrs: one } as const] : []),
    ],
    defaultFilter: () => ({ coachId: ownId.value }),
    toQuery: ({ keyword: courseName, ...filter }, { tab: status, storeId = filter.storeId }) => ({
      status,
      courseName,
      userId: filter.userId,
      coachId: filter.coachId,
      teachingMethod: filter.teachingMethod,
      storeId: hasStoreFilter || !auth.isCoach ? storeId : undefined,
      ...list.toQuery?.(filter, status),
    }),
    request: (query) => sendWithRoles(() => list.request(ownId.value ? { ...query, coachId: ownId.value } : query)),
    toRow: (item, { tab }) => list.toRow(item, tab),
  })

  watch(ownId, (coachId) => {
    page.filterData.value.coachId = coachId
    page.reload()
  })

  return page
}
