import { computed, watch } from 'vue'
import { useRecordList, type ListDescription, type ListFilter, type ListScope } from '@/components/business/use-record-list'
import type { FilterValues } from '@/components/common/filter-drawer/filter-column'
import { sendWithRoles } from '@/hooks/send-with-roles'
import { useAuthStore } from '@/store/modules/auth.store'
import { emptyPage, type PageQuery } from '@/utils/request'

/** What every list of coaches can be narrowed to. */
interface CoachQuery extends PageQuery {
  coachId?: number | string
  storeId?: number | string
}

interface CoachList<Item, Query, Row> extends Omit<ListDescription<Item, Query, Row>, 'toQuery'> {
  /** What the list asks besides: its tab, days and the like. */
  toQuery: (filter: ListFilter<Query>, scope: ListScope) => Omit<Query, 'coachId' | 'storeId' | 'page' | 'size'>
}

/**
 * A list of coaches or of what belongs to them: of the store worked in, in the head office of all.
 * Who is a coach and nothing else sees only themselves. CoachList draws it.
 */
export function useCoachList<Item, Query extends CoachQuery, Row>(list: CoachList<Item, Query, Row>, preset?: FilterValues) {
  const auth = useAuthStore()
  const ownId = computed(() => (auth.isCoach && auth.staffId) || undefined)

  const page = useRecordList<Item, Query, Row>(
    {
      searchKeys: ['coachId'],
      ...list,
      toQuery: (filter, scope) =>
        ({ ...list.toQuery(filter, scope), coachId: filter.coachId, storeId: scope.storeId }) as Query,
      request: (query, tab) =>
        sendWithRoles(async () => {
          if (auth.isCoach && !auth.staffId) return emptyPage
          return list.request(ownId.value ? { ...query, coachId: ownId.value } : query, tab)
        }),
    },
    { ...preset, ...(ownId.value && { coachId: ownId.value }) },
  )
  watch(ownId, (coachId) => {
    page.filterData.value.coachId = coachId
    page.reload()
  })
  return page
}
