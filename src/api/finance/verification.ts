import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'

/** A redeemed group-buy voucher; lists hold the first seven fields. Money in fen. */
export interface WriteOffRecord {
  id: number
  receiptCode: string
  /** 1 redeemed. */
  verifyStatus: number
  verifyTime: string
  storeName: string
  verifyAmount: number
  /** GroupBuyPlatform. */
  channel: number
  /** The platform's product, and the club's own. */
  channelProductName?: string
  spuName?: string
  cardTagName?: string
  /** JSON text: the product at the time, which may hold a cardTagName. */
  productSnapshot?: string
  verifyChannel?: number
  userId?: number
  name?: string
  phone?: string
  photo?: string
  userTypes?: { name: string }[]
}

/** What a voucher code stands for. */
export interface PreVerifyResult {
  outProductId: number
  outProductName: string
  expireTime?: string
  channel: number
  price: number
  spuId: number
  skuId: number
  spuName: string
  skuName: string
  cardTag?: number
  verifyRestriction: number
  /** From 抖音 only. */
  douyinEncryptedCode?: string
}

export interface WriteOffQuery extends PageQuery {
  storeIds?: (number | string)[] | number | string
  receiptCode?: string
  channelProductName?: string
  channel?: number | ''
  userId?: number | string
  verifyChannel?: number | ''
  cardTag?: number | ''
  spuName?: string
  userTagId?: number | string
  verifyBeginTime?: string
  verifyEndTime?: string
}

/** The voucher, its product as the check named it, and the customer; userId "" makes a new one. */
export interface WriteOffForm {
  storeId: number | string
  storeName: string
  receiptCode: string
  verifyChannel: number
  channel: number
  verifyRestriction: number
  channelProductId?: number | string
  channelProductName?: string
  price?: number | string
  spuId?: number | string
  skuId?: number | string
  spuName?: string
  skuName?: string
  cardTag?: number | string
  douyinEncryptedCode?: string
  phone: string
  userId: number | string
  userTypes?: { name: string }[]
  name: string
  gender?: number
  birthday: number | string
  staffId: number | string
  staffName: string
}

export const verificationRequests = {
  getVerificaPage: (data: WriteOffQuery) =>
    requestGet<PageResult<WriteOffRecord>>({ url: '/verification/search/page', data }),
  getVerificaDetail: (data: { id: number | string }) =>
    requestGet<WriteOffRecord | null>({ url: '/verification/search/detail', data }),
  preVerify: (data: { storeId: number | string; platformVerificationCode: string }) =>
    requestPost<PreVerifyResult>({ url: '/verification/verify/preVerify', data }),
  verify: (data: WriteOffForm) => requestPost({ url: '/verification/verify', data }),
}
