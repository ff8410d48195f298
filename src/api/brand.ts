import { requestGet } from '@/utils/request'

/** One setting of the brand. */
export interface BrandConfigItem {
  /** JSON text. */
  value: string
}

export const brandApi = {
  /** The settings of a category, by their codes. */
  getBrandConfig: (data: { category: string; code?: string }) =>
    requestGet<Record<string, BrandConfigItem | undefined>>({ url: '/brand/config/getConfig', data }),
}
