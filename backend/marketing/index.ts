import { joinRequests } from '../endpoint'
import { blackListRequests } from './black-list'
import { couponRequests } from './coupon'
import { inviteActivityRequests } from './invite-activity'

export const marketingRequests = joinRequests(blackListRequests, couponRequests, inviteActivityRequests)
