import { classRequests } from '../class/classes'
import { coachPickerRequests } from '../class/coaches'
import { delayRequests } from './delays'
import { depositRequests } from './deposits'
import { evaluationRequests } from '../class/evaluations'
import { holdingRequests } from './holdings'
import { orderRequests } from '../order/orders'
import { productRequests } from './products'
import { businessRecordRequests } from './records'
import { reservationRequests } from '../class/reservations'
import { trialRequests } from './trials'

export type * from '../class/classes'
export type * from '../class/coaches'
export type * from './delays'
export type * from './deposits'
export type * from '../class/evaluations'
export type * from './holdings'
export type * from '../order/orders'
export type * from './products'
export type * from './records'
export type * from '../class/reservations'
export type * from './trials'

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
