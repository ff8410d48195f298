import { describe, expect, test } from 'vitest'
import type {
  ContractApprovalTask,
  OfflineReceipt,
  PreVerifyResult,
  RefundApprovalTask,
  WriteOffOrder,
} from '../../src/api/finance/approval'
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

describe('a voucher', () => {
  const customer = { phone: '10155550001', userId: '', name: '沈嘉宁', gender: 2, birthday: Date.parse('1996-03-19T00:00:00+08:00'), staffId: 1007 }
  const counter = { storeId: 101, storeName: '湖滨店', verifyChannel: 1, channel: 1, verifyRestriction: 0 }

  test('makes a newcomer a member who holds its product, and is good for once', () => {
    const { send, rows, world } = club()
    const receiptCode = '700000000002'
    const check = () => send<PreVerifyResult>('POST /verification/verify/preVerify', { storeId: 101, platformVerificationCode: receiptCode })
    const { spuId, price } = check()
    const redeem = () => send('POST /verification/verify', { ...counter, ...customer, receiptCode, price: 1 })
    redeem()
    const person = world.members.at(-1)!
    expect(person).toMatchObject({ phone: '10155550001', birthday: '1996-03-19', storeId: 101, staffId: 1007 })
    expect(isCardMember(person)).toBe(true)
    expect(world.cards.at(-1)).toMatchObject({ userId: person.userId, spuId, status: 2 })
    expect(redeem).toThrow('已核销')
    expect(check).toThrow('已核销')
    expect(rows('GET /verification/search/page', { channel: 2, receiptCode })).toMatchObject([{ verifyAmount: price, name: '沈嘉宁' }])
    const [order] = rows<WriteOffOrder>('GET /finance/payment/search/verify/page', { channel: 3, receiptCode })
    expect(rows('GET /finance/payment/search/page', { orderType: 2, filterOrder: 1 })).toEqual([])
    expect(rows('GET /finance/flow/search/tradeIncomePage', { orderBizType: 12 })).toMatchObject([
      { incomeBizNo: order.orderNo, amount: price, paymentType: [8] },
    ])
  })

  test('of somebody whose phone is known goes to that person', () => {
    const { send, world } = club()
    const known = world.members[0]
    const count = world.members.length
    send('POST /verification/verify', { ...counter, ...customer, phone: known.phone, receiptCode: '700000000001' })
    expect(world.members).toHaveLength(count)
    expect(world.cards.at(-1)!.userId).toBe(known.userId)
  })
})

test('what the bank refused to pay back is paid by hand, once', () => {
  const { send, rows, world } = club()
  const [{ taskId }] = rows<ContractApprovalTask>('GET /approval/newly/search/taskPage')
  send('POST /approval/newly/edit/approveTask', { taskId, approveResult: 'rejected', approveComment: '金额不符' })
  const [refund] = world.refunds
  Object.assign(refund, { status: 3, completeTime: undefined })
  expect(rows('GET /finance/flow/search/tradeExpendPage')).toEqual([])
  world.files.put('files/uploads/proof.png', { type: 'image/png', content: '' as never })
  const form = { refundNo: refund.refundNo, refundChannel: 1, remark: '微信转账' }
  const payBack = (files: object[]) => send('POST /finance/payment/refundOrder/refundOffline', { ...form, files })
  expect(() => payBack([])).toThrow('凭证')
  payBack([{ fileName: '凭证.png', fileUrl: 'files/uploads/proof.png' }])
  expect(send('GET /finance/payment/search/detail/refund', { refundNo: refund.refundNo })).toMatchObject({
    status: 2,
    refundWay: 2,
    refundChannel: 2,
    files: [{ fileName: '凭证.png' }],
  })
  expect(rows('GET /finance/flow/search/tradeExpendPage')).toMatchObject([{ bizType: 7, bizNo: refund.orderNo, amount: 20000 }])
  expect(() => payBack([{ fileName: '凭证.png', fileUrl: 'files/uploads/proof.png' }])).toThrow('不能线下退款')
})

test('income entered by hand stands in its list and among the flows', () => {
  const { send, rows } = club()
  const receipt = { name: '场地短租', orderAmount: 120000, operateTime: Date.parse('2026-03-18T09:00:00+08:00'), storeId: 102, files: [], remark: null }
  send('POST /finance/payment/edit/receiptOffline/add', receipt)
  const [listed] = rows<OfflineReceipt>('GET /finance/payment/search/receiptOffline/page', { storeIds: [102] })
  expect(listed).toMatchObject({ name: '场地短租', operateTime: '2026-03-18 09:00:00', operatorName: '陈嘉树', storeName: '城西店' })
  expect(rows('GET /finance/flow/search/tradeIncomePage', { receiverStoreId: 102, incomeBizNo: listed.orderNo })).toMatchObject([
    { orderBizType: 21, amount: 120000 },
  ])
})

test.each<[string, RequestName, object[]]>([
  ['contracts', 'GET /contract/search/page', [10, 20, 30, 32, 31, 11].map((contractStatus) => ({ contractStatus }))],
  ['payment orders', 'GET /finance/payment/search/page', [{ orderType: 2 }, { orderType: 1 }, { orderType: 5 }, { status: 1 }, { status: 5 }]],
  ['refunds', 'GET /finance/payment/search/refund/page', [{ status: 1 }, { status: 2 }, { status: 3 }, { refundEvent: 1 }, { refundEvent: 3 }]],
  ['contract approvals', 'GET /approval/newly/search/taskPage', [{}, { orderReceiverStoreId: 101 }]],
  ['decided contract approvals', 'GET /approval/newly/search/proInstPage', [{ approveResult: 'approved' }, { approveResult: 'rejected' }]],
  ['refund approvals', 'GET /approval/refund/search/taskPage', [{}, { refundStoreId: 101 }]],
  ['decided refund approvals', 'GET /approval/refund/search/proInstPage', [{ approveResult: 'approved' }]],
  ['write-offs', 'GET /verification/search/page', [{ channel: 1 }, { channel: 2 }, { verifyChannel: 2 }]],
  ['expenses', 'GET /finance/flow/search/tradeExpendPage', [{ bizType: 1 }, { bizType: 3 }, { bizType: 4 }, { bizType: 7 }]],
  ['e-signature accounts', 'GET /esign/search/pageActivateStores', [{ activateTab: 1 }, { activateTab: 2 }]],
  ['uses of tickets', 'GET /esign/search/pageConsumptionRecords', [{ storeIds: [101] }]],
])('the demo club has %s in every tab', (_, request, tabs) => {
  const { send } = signedIn()
  const counts = tabs.map((tab) => send<PageResult<unknown>>(request, { page: 0, size: 1, ...tab }).total)
  expect(counts.filter((count) => !count)).toEqual([])
})
