import { businessApi, type MemberCard, type MemberCardQuery, type MemberCourse, type MemberCourseQuery } from '@/api/business'
import { cardTagOptions } from '@/components/business/card-tag-options'
import { one } from '@/components/business/use-record-list'
import { toOptions, type FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { toTabs } from '@/components/common/tab-fields'
import { CardKind, CardType, CourseBillingMode, MemberType, TeachingMethod, UseStoreType } from '@/utils/enumerations'
import { dayRange, plainDays } from '@/utils/list-query'
import { openPage } from '@/utils/navigation'
import { heldCardRow } from './card-rows'
import { heldCourseRow } from './course-rows'
import type { HoldingList } from './holding-list'

const followerColumns: FilterColumn[] = [
  { key: 'staffId', title: '会员跟进人', type: 'selector-staff', attrs: one },
  { key: 'coachId', title: '私教跟进人', type: 'selector-staff', attrs: one },
]

/** Sent as an empty text until something is chosen. */
const unset = { spuName: '', cardNo: '', useStoreType: '', cardKind: '', cardTag: '', staffId: '', coachId: '' } as const

/** The cards that members hold. */
export const heldCardList: HoldingList<MemberCard, MemberCardQuery> = {
  tabs: toTabs({ 0: '全部', 2: '生效中', 3: '即将到期', 4: '已到期', 5: '退卡' }),
  tabColumns: 3,
  searchFor: [MemberType.CARD_MEMBER],
  loadOptions: cardTagOptions,
  filterColumns: ({ tab, isBrandSystem, storeId }, cardTags) => [
    { key: 'spuName', title: '会员卡名称', type: 'input' },
    { key: 'cardNo', title: '会员卡卡号', type: 'input' },
    { key: 'useStoreType', title: '会员卡适用范围', type: 'radio', options: UseStoreType.options },
    { key: 'cardKind', title: '会员卡卡种', type: 'radio', options: CardKind.options },
    { key: 'cardType', title: '会员卡属性', type: 'radio', options: toOptions(CardType.filter(({ id }) => id !== CardType.TRIAL)) },
    { key: 'cardTag', title: '标签', type: 'radio', options: cardTags },
    ...(tab ? [] : [cardStatusColumn]),
    { key: 'useStoreId', title: '用卡门店', type: 'selector-store', attrs: { resetValue: isBrandSystem ? '' : storeId } },
    ...(isBrandSystem ? [homeStoreColumn] : []),
    ...followerColumns,
    { key: 'buyStartTime', title: '购卡时间', type: 'daterange' },
    { key: 'endStartTime', title: '到期时间', type: 'daterange' },
  ],
  defaultFilter: ({ storeId: useStoreId }) => ({ useStoreId }),
  request: businessApi.memberCardPage,
  toQuery({ buyStartTime: buyTime, endStartTime, status = '', ...filter }, { tab, storeId }) {
    const [buyStartTime = '', buyEndTime = ''] = dayRange(buyTime)
    const [expireStartTime = '', expireEndTime = ''] = dayRange(endStartTime)
    return {
      ...unset,
      ...filter,
      ...{ buyStartTime, buyEndTime, expireStartTime, expireEndTime },
      status: tab ? undefined : status,
      useStoreId: filter.useStoreId ?? storeId,
      userStoreId: storeId ?? filter.userStoreId ?? '',
      tabCode: tab,
      sort: 'fc.create_time,desc',
    }
  },
  toRow: heldCardRow,
  open: ({ cardId }) => openPage('pages/business/card-detail', { id: cardId }),
  openBatch: (query) => openPage('pages/business/batch-operation', { type: 1, requestParams: JSON.stringify(query) }),
  canBatch: ({ isBrandSystem }) => !isBrandSystem,
  emptyText: '没有符合条件的会员卡',
}

const homeStoreColumn: FilterColumn = { key: 'userStoreId', title: '会员归属门店', type: 'selector-store', attrs: one }
const cardStatusColumn: FilterColumn = {
  key: 'status',
  title: '会员卡状态',
  type: 'radio',
  options: toTabs({ 1: '未激活', 2: '生效中', 5: '已到期', 6: '已用完', 7: '退卡' }).map(({ key, name }) => ({ label: name, value: key })),
}

/** Where nothing of a tab can be delayed: not activated, used up, cancelled. */
const tabsWithoutBatch = [1, 4, 7]

/** The personal-training courses that members hold. */
export const heldCourseList: HoldingList<MemberCourse, MemberCourseQuery> = {
  holds: 'course',
  tabs: toTabs({ 0: '全部', 1: '未激活', 2: '生效中', 3: '即将用完', 4: '已用完', 5: '已到期', 6: '请假中', 7: '退课' }),
  tabColumns: 4,
  searchFor: [MemberType.PT_MEMBER],
  loadOptions: async () =>
    ((await businessApi.commonGetProductCourseCategoryAllList()).data ?? []).map(({ code, name }) => ({ label: name, value: code })),
  filterColumns: (_, categories) => [
    { key: 'spuName', title: '私教产品名称', type: 'input' },
    { key: 'categoryId', title: '产品分类', type: 'radio', options: categories },
    { key: 'teachingMethod', title: '授课方式', type: 'radio', options: TeachingMethod.options },
    { key: 'cardTag', title: '课种类型', type: 'radio', options: CourseBillingMode.options },
    ...followerColumns,
    { key: 'buyTime', title: '购课时间', type: 'daterange' },
  ],
  request: businessApi.getCoachCardPage,
  toQuery({ buyTime, ...filter }, { tab: status, storeId }) {
    const [buyStartTime, buyEndTime] = plainDays(buyTime)
    return { ...filter, buyStartTime, buyEndTime, storeId, status, sort: 'create_time,desc' }
  },
  toRow: heldCourseRow,
  open: ({ cardId }) => openPage('pages/business/course-detail', { id: cardId, type: 'businessDetail' }),
  openBatch: (query) => openPage('pages/business/batch-operation', { type: 2, requestParams: JSON.stringify(query) }),
  canBatch: ({ tab, isBrandSystem }) => !isBrandSystem && !tabsWithoutBatch.includes(tab),
  emptyText: '没有符合条件的私教课',
}
