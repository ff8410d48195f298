import { createCodes } from '../lookup'

/** The kind of a business system, also sent in the "SysType" header. */
export const SystemType = { BRAND: 1, STORE: 2, BO: 3, INVESTOR: 4, FRANCHISER: 5 } as const

/** Whether a store's use of the system has run out. */
export const StoreStatus = createCodes({ OPEN: [1, '正常', '#019b39'], EXPIRED: [2, '到期', '#ff2e1f'] })

/** Device-storage keys of the cached region tree and of the time (ms) at which it was saved. */
export const areaTreeKey = 'base_area_tree'
export const areaUpdateKey = 'base_area_update'

/** Host of the fixed pictures; without one, the copies that the app ships. */
export const imageCdnBase: string = import.meta.env?.VITE_IMAGE_HOST || '/static'
