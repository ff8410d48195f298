import { joinRequests } from '../endpoint'
import { cancelRequests } from './cancel'
import { depositOrderRequests } from './deposit'
import { payRequests } from './pay'
import { saleRequests } from './sale'
import { transferRequests } from './transfer'

export const orderRequests = joinRequests(saleRequests, transferRequests, cancelRequests, depositOrderRequests, payRequests)
