import { expect, test, vi } from 'vitest'
import { phone } from '@/test/uni-stub'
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
