import { joinRequests } from '../endpoint'
import { delayRequests } from './delays'
import { holdingListRequests } from './holding-lists'
import { holdingRequests } from './holdings'
import { productRequests } from './products'

export const businessRequests = joinRequests(productRequests, holdingRequests, holdingListRequests, delayRequests)
