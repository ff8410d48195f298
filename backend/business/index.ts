import { joinRequests } from '../endpoint'
import { delayRequests } from './delays'
import { holdingRequests } from './holdings'
import { productRequests } from './products'

export const businessRequests = joinRequests(productRequests, holdingRequests, delayRequests)
