import { joinRequests } from '../endpoint'
import { approvalRequests } from './approvals'
import { contractRequests } from './contracts'

export const financeRequests = joinRequests(approvalRequests, contractRequests)
