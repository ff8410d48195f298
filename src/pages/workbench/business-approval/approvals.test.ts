import { expect, test, vi } from 'vitest'
import { approvalApi, type ContractApprovalTask } from '@/api/finance/approval'
import { phone } from '@/test/uni-stub'
import { loadTask } from './components/approval-task'
import { refundAmountFault } from './components/refund-amount'
import { useDecisions } from './components/use-decisions'

test.each([
  ['5', ''],
  ['0.5', ''],
  ['5.01', '输入金额不能大于退款金额'],
  ['0', '请输入有效的金额'],
  ['0.001', '请输入有效的金额'],
  ['五元', '请输入有效的金额'],
  ['  ', '请输入退款金额修改值'],
])('of 5 yuan "%s" are paid back: %s', (text, fault) => expect(refundAmountFault(text, 500)).toBe(fault))

test('a batch sends each decision once, goes on past a refusal and is then no success', async () => {
  const decide = vi.fn(async ({ taskId }: { taskId: number }) => {
    if (taskId === 2) throw new Error('该审批已处理')
  })
  const settle = vi.fn()
  const { decideTasks, progress } = useDecisions(decide, settle)
  const run = decideTasks([1, 2, 3], 'rejected', '金额不符')
  decideTasks([1], 'rejected', '金额不符')
  expect(progress.value).toMatchObject({ current: 0, total: 3 })
  await run
  expect(decide.mock.calls.map(([{ taskId }]) => taskId)).toEqual([1, 2, 3])
  expect(settle.mock.calls).toEqual([[false]])
  expect(phone().showToast).not.toHaveBeenCalled()
  expect(progress.value).toBeUndefined()
})

test('of contracts that were decided the one that was tapped is shown, or none', async () => {
  const records = ['HT1', 'HT2'].map((contractNo, index) => ({ contractNo, processInstanceId: index + 1 }) as ContractApprovalTask)
  vi.spyOn(approvalApi, 'proInstPage').mockResolvedValue({ code: 0, data: { records, total: 2, pages: 1 } })
  const open = async (processInstanceId: string) => (await loadTask({ type: '1', dataType: '1', processInstanceId }))?.data?.facts[0].value
  expect([await open('2'), await open('3')]).toEqual(['HT2', undefined])
})
