import { requestGet, type PageQuery, type PageResult } from '@/utils/request'

export interface Store {
  id: number
  name: string
  /** StoreStatus. */
  status?: number
  districtCode?: string
  provinceCode?: string
  cityCode?: string
  address?: string
  latitude?: number
  longitude?: number
  servicePhone?: string
  frontPhoto?: string
  sceneImages?: string[] | string
  bossWxImage?: string
  bizStartTime?: string
  bizEndTime?: string
  serviceStartTime?: string
  serviceExpireTime?: string
  remainDays?: number
  avatar?: string
  createTime?: string
}

export interface StorePageQuery extends PageQuery {
  provinceCode?: string
  cityCode?: string
  districtCode?: string
  status?: number
  storeName?: string
}

export const storeApi = {
  /** With storeId 0 an entry for members without a store stands first. */
  getStoreAllList: (data?: { storeId?: 0 }) =>
    requestGet<Store[]>({ url: '/store/allList', data: { sort: 'create_time,id,desc', ...data } }),
  listByOperator: () => requestGet<Store[]>({ url: '/store/listByOperator', showLoading: false }),
  getStorePage: (data: StorePageQuery) => requestGet<PageResult<Store>>({ url: '/store/search/page', data }),
  getStoreDetail: (data: { storeId: number | string }) => requestGet<Store | null>({ url: '/store/detail', data }),
  getStoreLabelList: () => requestGet<{ name: string }[]>({ url: '/store/storeLabel/list' }),
}
