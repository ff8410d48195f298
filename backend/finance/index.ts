import { joinRequests } from '../endpoint'
import { approvalRequests } from './approvals'
import { contractRequests } from './contracts'
import { esignRequests } from './esign'
import { flowRequests } from './flows'
import { paymentRequests } from './payments'
import { verificationRequests } from './verification'

export const financeRequests = joinRequests(
  approvalRequests,
  contractRequests,
  esignRequests,
  flowRequests,
  paymentRequests,
  verificationRequests,
)
