import { businessApi } from '@/api/business'
import type {
  BusinessRecord,
  BusinessRecordQuery,
  CardDelayRecord,
  CardProduct,
  CardProductQuery,
  CourseBusinessRecordQuery,
  DelayRecordQuery,
} from '@/api/business'
import { cardTagOptions } from '@/components/business/card-tag-options'
import { one } from '@/components/business/use-record-list'
import type { FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { toTabs } from '@/components/common/tab-fields'
import {
  BizProgressStatus,
  CardBizType,
  CardKind,
  CardType,
  MemberType,
  RefundProgressStatus,
  SaleStoreType,
  ShelfStatus,
  UseStoreType,
} from '@/utils/enumerations'
import { dayRange } from '@/utils/list-query'
import { openPage } from '@/utils/navigation'
import { cardBusinessRow, cardProductRow, delayRow } from './card-rows'
import { courseBusinessRow } from './course-rows'
import type { HoldingList } from './holding-list'

/** What has been done with cards: sold, renewed, upgraded, handed over, cancelled. */
export const cardBusinessList: HoldingList<BusinessRecord, BusinessRecordQuery> = {
  tabs: toTabs({ 0: '全部', 1: '购卡', 2: '续卡', 3: '升卡', 4: '转卡', 5: '退卡' }),
  filterColumns: ({ tab }) => [
    { key: 'memberId', title: '会员姓名', type: 'selector-member', attrs: { searchAllStore: true } },
    { key: 'handleStoreId', title: '办理门店', type: 'selector-store', attrs: one },
    ...(tab ? [progressColumn(tab)] : []),
    { key: 'storeId', title: '业绩归属门店', type: 'selector-store', attrs: one },
    { key: 'staffId', title: '业绩归属人', type: 'selector-staff', attrs: one },
    { key: 'createTime', title: '办理时间', type: 'daterange' },
  ],
  filtersOfTab: ['handleStatus'],
  request: businessApi.getProductCardSignRecordList,
  toQuery({ keyword, memberId, handleStoreId, handleStatus, storeId, staffId, createTime }, { tab }) {
    const [businessStartTime = '', businessEndTime = ''] = dayRange(createTime)
    return {
      bizType: tab || undefined,
      userId: memberId as number,
      spuName: keyword,
      storeId: handleStoreId as number,
      performanceStoreId: storeId,
      performanceOwnerId: staffId as number,
      status: tab ? (handleStatus as number) : undefined,
      businessStartTime,
      businessEndTime,
    }
  },
  toRow: cardBusinessRow,
  open: ({ bizId }) => openPage('pages/business/sign-contract-detail', { type: 1, id: bizId }),
  searchPlaceholder: '请输入会员卡名称',
  emptyText: '暂无签约记录',
}

const progressColumn = (tab: number): FilterColumn => ({
  key: 'handleStatus',
  title: '办理状态',
  type: 'radio',
  options: (tab === CardBizType.CANCEL ? RefundProgressStatus : BizProgressStatus).options,
})

const courseRequests = [
  businessApi.getAllBizPage,
  businessApi.getBuyBizPage,
  businessApi.getRenewBizPage,
  businessApi.getUpgradeBizPage,
  businessApi.getTransferBizPage,
  businessApi.getCancelBizPage,
]

/** The same of personal-training courses. */
export const courseBusinessList: HoldingList<BusinessRecord, CourseBusinessRecordQuery> = {
  tabs: toTabs({ 0: '全部', 1: '购课', 2: '续课', 3: '升课', 4: '转课', 5: '退课' }),
  searchFor: [MemberType.PT_MEMBER],
  searchAllStores: true,
  filterColumns: () => [
    { key: 'staffId', title: '会员跟进人', type: 'selector-staff', attrs: one },
    { key: 'coachId', title: '私教跟进人', type: 'selector-staff', attrs: one },
    { key: 'spuName', title: '私教产品名称', type: 'input' },
    { key: 'performanceOwnerId', title: '业绩归属人', type: 'selector-staff', attrs: one },
    { key: 'performanceStoreId', title: '业绩归属门店', type: 'selector-store', attrs: one },
    { key: 'businessTime', title: '业务时间', type: 'daterange' },
  ],
  request: (query, tab) => courseRequests[tab](query),
  toQuery({ businessTime, ...filter }, { tab }) {
    const [businessStartTime = '', businessEndTime = ''] = dayRange(businessTime)
    return { ...filter, businessStartTime, businessEndTime, bizType: tab || undefined, sort: 'fbc.create_time,desc' }
  },
  toRow: courseBusinessRow,
  open: ({ bizId }) => openPage('pages/business/sign-contract-detail', { type: 2, id: bizId }),
  emptyText: '暂无签约记录',
}

/** The days that were given to held cards. */
export const delayList: HoldingList<CardDelayRecord, DelayRecordQuery> = {
  filterColumns: () => [
    { key: 'useStoreType', title: '会员卡适用范围', type: 'radio', options: [...UseStoreType.options].reverse() },
    { key: 'cardKind', title: '会员卡卡种', type: 'radio', options: [...CardKind.options].reverse() },
    { key: 'userId', title: '购买会员姓名', type: 'selector-member', tagFilter: [MemberType.CARD_MEMBER] },
    { key: 'buyStoreId', title: '购卡门店', type: 'selector-store', attrs: one },
    { key: 'buyTime', title: '签约时间', type: 'daterange' },
    { key: 'expireTime', title: '到期时间', type: 'daterange' },
  ],
  request: businessApi.delayRecordPage,
  toQuery({ keyword: spuName, buyTime, expireTime, ...filter }) {
    const [buyStartTime, buyEndTime] = dayRange(buyTime)
    const [expireStartTime, expireEndTime] = dayRange(expireTime)
    const times = { buyStartTime, buyEndTime, expireStartTime, expireEndTime }
    return { ...filter, ...times, spuName, sort: 'fcdr.create_time,desc' }
  },
  toRow: delayRow,
  async open(delay) {
    const channel = await openPage('pages/business/delay-detail')
    channel?.emit('info', { ...delay })
  },
  openBatch: () => openPage('pages/business/batch-operation', { mode: 'delay' }),
  searchPlaceholder: '请输入会员卡名称',
  emptyText: '暂无延时记录',
}

/** The cards that the brand sells. */
export const cardProductList: HoldingList<CardProduct, CardProductQuery> = {
  loadOptions: cardTagOptions,
  filterColumns: (_, cardTags) => [
    { key: 'useStoreType', title: '会员卡适用范围', type: 'radio', options: UseStoreType.options },
    { key: 'saleStoreType', title: '售卖门店', type: 'radio', options: SaleStoreType.options },
    { key: 'cardKind', title: '会员卡卡种', type: 'radio', options: CardKind.options },
    { key: 'cardType', title: '会员卡属性', type: 'radio', options: CardType.options },
    { key: 'cardTag', title: '标签', type: 'radio', options: cardTags },
    { key: 'saleStatus', title: '售卖状态', type: 'radio', options: ShelfStatus.options },
    { key: 'memberSaleStatus', title: '会员端售卖', type: 'radio', options: ShelfStatus.options },
  ],
  request: businessApi.productPage,
  toQuery: ({ keyword: name, ...filter }, { storeId: saleStoreId }) => ({ ...filter, name, saleStoreId }),
  toRow: cardProductRow,
  open: ({ spuId }) => openPage('pages/business/product-details', { spuId, isView: true }),
  searchPlaceholder: '请输入会员卡名称',
  emptyText: '没有符合条件的会员卡',
}
