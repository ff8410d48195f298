import { useAreaStore } from '@/store/modules/area.store'

/** Province, city and district of a code; empty for one that isn't known. */
export const regionText = (districtCode?: string) =>
  useAreaStore().getAreaByCode(districtCode)?.fullName.split('-').join('，') ?? ''
