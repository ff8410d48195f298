import { joinRequests } from '../endpoint'
import { delayRequests } from './delays'
import { depositRequests } from './deposits'
import { holdingHistoryRequests } from './histories'
import { holdingListRequests } from './holding-lists'
import { holdingRequests } from './holdings'
import { productRequests } from './products'
import { businessRecordRequests } from './records'

export const businessRequests = joinRequests(
  productRequests,
  holdingRequests,
  holdingListRequests,
  holdingHistoryRequests,
  delayRequests,
  businessRecordRequests,
  depositRequests,
)
