import { computed, watch } from 'vue'
import { useRecordList } from '@/components/business/use-record-list'
import type { FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { useDictionary } from '@/hooks/use-dictionary'
import { sendWithRoles } from '@/hooks/send-with-roles'
import { useAuthStore } from '@/store/modules/auth.store'
import { anyMember } from '@/utils/enumerations'
import { dayRange } from '@/utils/list-query'
import type { ApiResponse, PageQuery, PageResult } from '@/utils/request'

type Id = number | string

/** What lists of members' training records are asked by. */
export interface TraineeQuery extends PageQuery {
  userId?: Id
  /** The tag that names a kind of member. */
  memberType?: Id
  /** Who looks after the member. */
  coachId?: Id
  storeId?: Id
  /** When the record was made. */
  from?: string
  until?: string
  /** The chosen tab; none for all. */
  tab?: string
}

interface TraineeList<Item, Row> {
  emptyText: string
  columns?: (isBrandSystem: boolean) => FilterColumn[]
  request: (query: TraineeQuery) => Promise<ApiResponse<PageResult<Item>>>
  toRow: (item: Item) => Row
}

/** Who is a coach and nothing else sees only the records of their own members. */
export function useTraineeList<Item, Row>(list: TraineeList<Item, Row>, userId?: string) {
  const auth = useAuthStore()
  const memberTypes = useDictionary('memberTypes')
  const ownId = computed(() => (auth.isCoach && auth.staffId) || null)

  const page = useRecordList<Item, TraineeQuery, Row>(
    {
      searchFor: anyMember,
      searchKeys: ['userId', 'tab'],
      emptyText: list.emptyText,
      filterColumns: ({ isBrandSystem }) => [
        { key: 'memberType', title: '会员身份', type: 'radio', options: memberTypes.value.options },
        {
          key: 'coachId',
          title: '跟进教练',
          type: 'selector-coach',
          attrs: { disabled: auth.isCoach, defaultValue: ownId.value, resetValue: ownId.value },
        },
        { key: 'createTime', title: '创建时间', type: 'daterange' },
        ...(list.columns?.(isBrandSystem) ?? []),
      ],
      toQuery({ createTime, ...filter }, { storeId = filter.storeId }) {
        const [from, until] = dayRange(createTime)
        return { ...filter, storeId, from, until }
      },
      request: (query) => sendWithRoles(() => list.request({ ...query, coachId: ownId.value ?? query.coachId })),
      toRow: list.toRow,
    },
    { userId, tab: '' },
  )
  watch(ownId, page.reload)

  return page
}
