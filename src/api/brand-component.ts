import { requestGet } from '@/utils/request'

/** Which component the brand uses for a feature; type 1 marks the default. */
export interface FeatureComponent {
  feature: { code: string }
  component: { code: string; type: number }
}

export const getBrandComponents = () =>
  requestGet<FeatureComponent[] | null>({ url: '/brandComponent', showLoading: false })
