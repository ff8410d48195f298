import { requestGet, type PageQuery, type PageResult } from '@/utils/request'

/** A store's account for electronic signatures. Tickets are counted in hundredths. */
export interface EsignStoreAccount {
  /** Only in the answer to getPremiumBalanceAccount; a store without an account has none. */
  id?: number
  storeName: string
  /** Legal entity. */
  orgName?: string
  /** 1 to be opened, 2 being opened, 3 open. */
  activateStatus: number
  ticketCount: number
}

export interface EsignDepositRecord {
  ticketsCount: number
  /** Balance after it. */
  afterCount: number
  orgName: string
  payTime: string
}

export interface EsignConsumptionRecord {
  /** EsignConsumptionType. */
  type: number
  contractNo?: string
  ticketsCount: number
  afterCount: number
  storeName: string
  name?: string
  phone?: string
  bizTypeName?: string
  consumptionTime: string
}

export interface EsignTransferRecord {
  ticketsCount: number
  fromStoreName: string
  toStoreName: string
  createUserName: string
  createTime: string
}

type StoreIds = (number | string)[] | number | string

export interface EsignStoreQuery extends PageQuery {
  orgName: string
  storeIds?: StoreIds
  /** 1 to be opened, 2 open. */
  activateTab: number
}

export interface EsignDepositQuery extends PageQuery {
  orgName?: string
  storeIds?: StoreIds
  payTimeBegin?: string
  payTimeEnd?: string
}

export interface EsignConsumptionQuery extends PageQuery {
  userId?: number | string
  storeIds?: StoreIds
  contractNo?: string
  bizType?: number
  consumptionTimeBegin?: string
  consumptionTimeEnd?: string
}

export interface EsignTransferQuery extends PageQuery {
  fromStoreIds?: StoreIds
  toStoreIds?: StoreIds
  createUser?: number | string
  createTimeBegin?: string
  createTimeEnd?: string
}

/** What a store has left for electronic signatures. */
export const getPremiumBalanceAccount = (data: { storeId: number | string; appCode: 'ESIGN' }) =>
  requestGet<Pick<EsignStoreAccount, 'id' | 'ticketCount'> | null>({ url: '/premiumApp/common/balanceAccount', data })

export const esignRequests = {
  getPageActivateStores: (data: EsignStoreQuery) =>
    requestGet<PageResult<EsignStoreAccount>>({ url: '/esign/search/pageActivateStores', data }),
  getPageDepositRecords: (data: EsignDepositQuery) =>
    requestGet<PageResult<EsignDepositRecord>>({ url: '/esign/search/pageDepositRecords', data }),
  getPageConsumptionRecords: (data: EsignConsumptionQuery) =>
    requestGet<PageResult<EsignConsumptionRecord>>({ url: '/esign/search/pageConsumptionRecords', data }),
  getPageTransferRecords: (data: EsignTransferQuery) =>
    requestGet<PageResult<EsignTransferRecord>>({ url: '/esign/search/pageTransferRecords', data }),
}
