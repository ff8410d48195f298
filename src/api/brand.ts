import { requestGet } from '@/utils/request'

/** One setting of the brand. */
export interface BrandConfigItem {
  /** JSON text. */
  value: string
}

export interface BrandProfile {
  /** Without one there is no profile. */
  id?: number
  name: string
  logoUrl?: string
  storeCount?: number
  /** Codes of the dictionaries "industry_type" and "fitness_biz_type". */
  industryCode?: string
  bizCategoryList?: string[]
  /** Where the head office is. */
  districtCode?: string
  headquartersArea?: string
  address?: string
  latitude?: number
  longitude?: number
  adminUserName?: string
  adminUserPhone?: string
}

export const brandApi = {
  /** The settings of a category, by their codes. */
  getBrandConfig: (data: { category: string; code?: string }) =>
    requestGet<Record<string, BrandConfigItem | undefined>>({ url: '/brand/config/getConfig', data, showLoading: false }),
  getBrandByTenantId: () => requestGet<BrandProfile | null>({ url: '/brand/search/getByTenantId' }),
}
