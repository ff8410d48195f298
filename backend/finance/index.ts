import { joinRequests } from '../endpoint'
import { approvalRequests } from './approvals'
import { contractRequests } from './contracts'
import { esignRequests } from './esign'

export const financeRequests = joinRequests(approvalRequests, contractRequests, esignRequests)
