import { classRequests } from './business-classes'
import { coachPickerRequests } from './business-coaches'
import { delayRequests } from './business-delays'
import { depositRequests } from './business-deposits'
import { evaluationRequests } from './business-evaluations'
import { holdingRequests } from './business-holdings'
import { orderRequests } from './business-orders'
import { productRequests } from './business-products'
import { businessRecordRequests } from './business-records'
import { reservationRequests } from './business-reservations'
import { trialRequests } from './business-trials'

export type * from './business-classes'
export type * from './business-coaches'
export type * from './business-delays'
export type * from './business-deposits'
export type * from './business-evaluations'
export type * from './business-holdings'
export type * from './business-orders'
export type * from './business-products'
export type * from './business-records'
export type * from './business-reservations'
export type * from './business-trials'

/** Everything around selling, holding and using cards and courses. */
export const businessApi = {
  ...holdingRequests,
  ...delayRequests,
  ...productRequests,
  ...trialRequests,
  ...businessRecordRequests,
  ...orderRequests,
  ...reservationRequests,
  ...classRequests,
  ...coachPickerRequests,
  ...evaluationRequests,
  ...depositRequests,
}
