import type { BrandInfo } from '../../src/api/auth'
import type { BrandProfile } from '../../src/api/brand'
import type { Store } from '../../src/api/store'
import type { Tools } from './tools'
import { nearlyExpiringDays } from './business/holdings'

/** All ids differ, so that a mix-up shows. */
export const brand: BrandInfo = { id: 1, name: '澜山健身', tenantId: 10, permTenantId: 20 }

export const makeBrandProfile = ({ files }: Tools, stores: Store[]): BrandProfile => ({
  id: brand.id,
  name: brand.name,
  logoUrl: files.cover('mountains'),
  storeCount: stores.length,
  industryCode: '1',
  bizCategoryList: ['1', '2'],
  districtCode: '330102',
  headquartersArea: '浙江省杭州市上城区',
  address: '望岚街6号',
  latitude: 30.2461,
  longitude: 120.1726,
  adminUserName: '林若溪',
  adminUserPhone: '10000001001',
})

/** By category and code. Amounts in fen. */
export const brandSettings: Record<string, Record<string, object>> = {
  deposit: {
    deposit_value: { amount: 50000 },
    // 1: staff may change the amount.
    allow_adjust: { adjustable: 1 },
  },
  // Days before its end from which a course is about to expire.
  course_expire: { expire_nearly_rule: { day: nearlyExpiringDays } },
  // Where a class may be confirmed (member app, coach's phone, terminal), and how (face photo, QR code).
  coach_book_config: { book_config: { terminals: [1, 2, 3], methods: [1, 2] } },
}
