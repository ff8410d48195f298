import { describe, expect, test } from 'vitest'
import type { ContractApprovalTask, RefundApprovalTask } from '../../src/api/finance/approval'
import type { Contract } from '../../src/api/finance/contract'
import type { PageResult } from '../../src/utils/request'
import type { RequestName } from '../requests'
import { signedIn } from '../test-client'
import { isCardMember } from '../world/member/members'
import { balanceOf } from '../world/order/deposits'

const firstPage = { page: 0, size: 1000 }

/** A club without a past, in which a member puts 200 yuan on the deposit account. */
function club() {
  const client = signedIn()
  const { world, send } = client
  Object.assign(world, { orders: [], refunds: [], deposits: [] })
  const { userId, name: userName } = world.members.find((person) => isCardMember(person) && person.storeId === 101)!
  const rows = <T>(request: RequestName, filters: object = {}) => send<PageResult<T>>(request, { ...firstPage, ...filters }).records
  const { orderNo } = send<{ orderNo: string }>('POST /order/deposit/sign', {
    orderType: 'buy-deposit',
    userId,
    userName,
    orderAmount: 20000,
  })
  send('POST /pay/payOffline', { orderNo })
  return { ...client, userId, userName, orderNo, rows }
}

describe('the approval of a contract', () => {
  test('moves its task, and tells who decided', () => {
    const { send, rows, userId, world, orderNo } = club()
    const contract = () => send<Contract>('GET /contract/common/detailByOrderNo', { orderNo })
    expect(contract()).toMatchObject({ contractStatus: 10, bizTypeName: '定金充值' })
    const [{ taskId }] = rows<ContractApprovalTask>('GET /approval/newly/search/taskPage', { orderReceiverStoreId: 101, orderNo })
    send('POST /approval/newly/edit/approveTask', { taskId, approveResult: 'approved', approveComment: '' })
    expect(rows('GET /approval/newly/search/taskPage')).toEqual([])
    expect(rows('GET /approval/newly/search/proInstPage', { approveResult: 'approved' })).toMatchObject([
      { taskId, lastAssigneeName: '陈嘉树', bizFlowItem: 'member_balance_deposit' },
    ])
    expect(contract()).toMatchObject({ contractStatus: 30, approverName: '陈嘉树' })
    expect(balanceOf(world, userId).availableBalance).toBe(20000)
    expect(() => send('POST /approval/newly/edit/approveTask', { taskId, approveResult: 'rejected', approveComment: '' })).toThrow('已处理')
  })

  test('finds contracts by status, store, kind and document', () => {
    const { rows, orderNo } = club()
    const found = (filters: object) => rows<Contract>('GET /contract/search/page', filters).map((contract) => contract.orderNo)
    expect(found({ contractStatus: 10, performanceStoreId: 101, bizType: 5, hasPdf: 2, contractNo: 'HT20260318' })).toEqual([orderNo])
    expect(found({ contractStatus: 30 })).toEqual([])
    expect(found({ hasPdf: 1 })).toEqual([])
    expect(found({ performanceStoreId: 102 })).toEqual([])
  })
})

test('a refund can be lowered while it waits, never raised', () => {
  const { send, rows, userId, userName, world } = club()
  world.deposits.push({ id: 1, userId, totalBalance: 30000 })
  send('POST /order/deposit/refund', { userId, userName, accountBalance: 30000, refundAmount: 30000 })
  const task = () => rows<RefundApprovalTask>('GET /approval/refund/search/taskPage', { bizFlowItem: 'member_balance_refund' })[0]
  const { taskId, refundNo } = task()
  const change = (refundAmount: number) => send('POST /approval/refund/edit/modifyRefundAmount', { refundNo, taskId, refundAmount })
  change(25000.4)
  expect(task().refundAmount).toBe(25000)
  expect(() => change(26000)).toThrow('退款金额')
  expect(() => change(0)).toThrow('退款金额')
  send('POST /approval/refund/edit/approveTask', { taskId, approveResult: 'approved', approveComment: '' })
  expect(balanceOf(world, userId).totalBalance).toBe(5000)
  expect(() => change(100)).toThrow('已处理')
})
