import { businessApi } from '@/api/business'
import type { ListScope } from '@/components/business/use-record-list'
import { log } from '@/utils/log'
import { recordsOf } from '@/utils/records-of'
import type { PageQuery, PageResult } from '@/utils/request'
import { delayRow, heldCardRow } from './card-rows'
import { heldCourseRow } from './course-rows'
import { heldCardList, heldCourseList } from './held-lists'
import type { HoldingRow } from './holding-row'

export type BatchKind = 'card' | 'course' | 'delay'

/** The request that a list has sent, as its batch page gets it. */
export function listQuery(text?: string): object | undefined {
  if (!text) return
  try {
    const query: unknown = JSON.parse(text.trimStart().startsWith('{') ? text : decodeURIComponent(text))
    if (query && typeof query === 'object' && !Array.isArray(query) && Object.keys(query).length) return query
  } catch (error) {
    log('warn', 'batch-operation', '解析批量操作查询参数失败:', error)
  }
}

const onlyChangeable = 2

/** Pages through the rows of the list that opened the page, as far as they can be changed. */
export function batchList(kind: BatchKind, requestParams: string | undefined, scope: ListScope) {
  const answer = <Item>({ data }: { data: PageResult<Item> }, toRow: (item: Item, scope: ListScope) => HoldingRow) => ({
    rows: recordsOf(data).map((item) => toRow(item, scope)),
    total: data?.total,
  })
  const given = listQuery(requestParams)

  return async (page: PageQuery) => {
    if (kind === 'delay') {
      const query = { ...page, filterEffect: onlyChangeable, sort: 'fcdr.create_time,desc' } as const
      return answer(await businessApi.delayRecordPage(query), delayRow)
    }
    if (kind === 'course') {
      const query = { ...(given ?? heldCourseList.toQuery({}, scope)), ...page, filterDelay: onlyChangeable } as const
      return answer(await businessApi.getCoachCardPage(query), heldCourseRow)
    }
    const query = { ...(given ?? heldCardList.toQuery({ storeIds: scope.storeIds }, scope)), ...page, filterDelay: onlyChangeable } as const
    return answer(await businessApi.memberCardPage(query), heldCardRow)
  }
}
