import { expect, test } from 'vitest'
import { contractResult, refundResult } from './results'

test.each([
  { case: 'an approver is named', contract: { id: 1, contractStatus: 10, approver: 7 }, result: 'approval' },
  { case: 'it waits in a flow', contract: { id: 1, contractStatus: 10 }, isFlow: true, result: 'approval' },
  { case: 'nobody can approve it', contract: { id: 1, contractStatus: 10, signType: 2 }, result: 'no-approval-config' },
  { case: 'the member signs', contract: { id: 1, contractStatus: 20, signType: 2 }, tickets: 0.5, result: 'balance-ok' },
  { case: 'no signature is left', contract: { id: 1, contractStatus: 20, signType: 2 }, result: 'balance-low' },
  { case: 'it is on paper', contract: { id: 1, contractStatus: 30, signType: 1 }, isFlow: true, result: 'offline-sign' },
  { case: 'it has not come', result: 'offline-sign' },
])('a contract when $case: $result', ({ contract, isFlow = false, tickets = 0, result }) => {
  expect(contractResult({ contract, isFlow, tickets })).toBe(result)
})

test.each([
  { status: 1, approveStatus: 2, isFlow: true, result: 'approval' },
  { status: 1, approveStatus: 2, isFlow: false, result: 'no-approval-config' },
  { status: 1, approveStatus: 1, isFlow: true, result: 'refund-processing' },
  { status: 2, approveStatus: 1, isFlow: true, result: 'refund-ok' },
  { status: 3, approveStatus: 1, isFlow: true, result: 'refund-fail' },
  { status: 9, approveStatus: 2, isFlow: true, result: 'refund-processing' },
])('a refund with status $status/$approveStatus: $result', ({ status, approveStatus, isFlow, result }) => {
  expect(refundResult({ status, approveStatus }, isFlow)).toBe(result)
})
