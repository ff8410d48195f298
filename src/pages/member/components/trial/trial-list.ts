import {
  businessApi,
  type CardExperienceQuery,
  type CourseExperienceQuery,
  type ExperienceRecord,
} from '@/api/business'
import { one, type ListDescription, type ListScope } from '@/components/business/use-record-list'
import type { FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { anyMember, CardType, ShelfStatus } from '@/utils/enumerations'
import { experienceGrid, ptExperienceGrid } from '@/utils/experience-grids'
import type { GridBuilder } from '@/utils/grid'
import { dayRange } from '@/utils/list-query'
import { createMemberListAdapter } from '@/utils/member-rows'
import { recordsOf } from '@/utils/records-of'
import { productOptions } from '@/utils/sku'

const trials = { page: 1, size: 500, cardType: CardType.TRIAL }

/** Trial products to filter by; those that are no longer on sale were used too, but only courses tell them. */
const findCards = async ({ name }: { name?: string }) =>
  productOptions(recordsOf((await businessApi.commonProductPage({ ...trials, saleStatus: ShelfStatus.IN, name })).data))
const findCourses = async ({ name }: { name?: string }, storeId?: number | string) =>
  productOptions(recordsOf((await businessApi.commonGetProductCourseCardPage({ ...trials, includeOffShelf: 1, storeId, name })).data))

const staff = (key: string, title: string): FilterColumn => ({ key, title, type: 'selector-staff', attrs: one })
const store: FilterColumn = { key: 'userStoreId', title: '归属门店', type: 'selector-store', attrs: one }
const time: FilterColumn = { key: 'createTime', title: '体验时间', type: 'daterange' }
const product = { ...one, valueKey: 'spuId', hideFilter: true }

type TrialQuery = CardExperienceQuery & CourseExperienceQuery

function trialList(
  request: (query: TrialQuery) => ReturnType<typeof businessApi.getCardExperiencePage>,
  grid: GridBuilder<ExperienceRecord>,
  filterColumns: (scope: ListScope) => FilterColumn[],
) {
  const { toRow } = createMemberListAdapter(grid)
  const list: ListDescription<ExperienceRecord, TrialQuery, ReturnType<typeof toRow>> = {
    searchFor: anyMember,
    searchKeys: ['userId'],
    filterColumns,
    request,
    toQuery({ createTime, ...filter }) {
      const [experienceTimeStart, experienceTimeEnd] = dayRange(createTime)
      return { ...filter, experienceTimeStart, experienceTimeEnd, sort: 'create_time,desc' }
    },
    toRow,
    emptyText: '暂无体验记录',
  }
  return list
}

export const cardTrials = trialList(businessApi.getCardExperiencePage, experienceGrid, () => [
  staff('staffId', '会员跟进人'),
  store,
  { key: 'cardId', title: '会员卡名称', type: 'card-select-drawer', attrs: { ...product, remoteRequest: findCards } },
  time,
])

export const courseTrials = trialList(businessApi.getCourseExperiencePage, ptExperienceGrid, ({ isBrandSystem, storeId }) => [
  staff('coachId', '私教跟进人'),
  store,
  {
    key: 'courseId',
    title: '私教课名称',
    type: 'course-select-drawer',
    attrs: {
      ...product,
      remoteRequest: (query: { name?: string }) => findCourses(query, isBrandSystem ? undefined : storeId),
    },
  },
  staff('classCoachId', '上课教练'),
  time,
])
