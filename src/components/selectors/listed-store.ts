import { useAuthStore } from '@/store/modules/auth.store'
import { SystemType } from '@/utils/enumerations'

/** The store whose people are listed, or none for the whole brand. The session decides where the owner doesn't. */
export function listedStore(systemType?: number, storeId?: number | string) {
  const auth = useAuthStore()
  const isBrand = systemType === undefined ? auth.isBrandSystem : systemType === SystemType.BRAND
  return isBrand ? undefined : storeId || auth.storeId
}
