import type { BrandInfo } from '../../src/api/auth'
import { nearlyExpiringDays } from './holdings'

/** All ids differ, so that a mix-up shows. */
export const brand: BrandInfo = { id: 1, name: '澜山健身', tenantId: 10, permTenantId: 20 }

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
