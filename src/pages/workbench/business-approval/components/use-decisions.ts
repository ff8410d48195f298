import { ref } from 'vue'
import { approvalApi, type ApprovalDecision, type ApproveResult } from '@/api/finance/approval'
import { log } from '@/utils/log'

/** A batch on its way. */
export interface BatchProgress {
  result: ApproveResult
  current: number
  total: number
}

export type Decide = (decision: ApprovalDecision, showLoading?: boolean) => Promise<unknown>

const showText = (title: string) => uni.showToast({ title, icon: 'none' })

/**
 * Decides on tasks, and lowers what is paid back. One thing at a time: until `settle` has loaded anew
 * what has changed, nobody can decide on it again.
 */
export function useDecisions(
  decide: Decide,
  settle: (areDecided: boolean) => unknown,
) {
  /** What is under way. */
  const action = ref<'decide' | 'modify'>()
  const progress = ref<BatchProgress>()

  async function act(kind: 'decide' | 'modify', send: () => Promise<boolean>) {
    if (action.value) return
    action.value = kind
    await settle(await send())
    action.value = undefined
  }

  /** One after another. A failure stops none of the others; its request has said why. */
  const decideTasks = (taskIds: number[], approveResult: ApproveResult, approveComment = '') =>
    act('decide', async () => {
      let failures = 0
      if (taskIds.length > 1) progress.value = { result: approveResult, current: 0, total: taskIds.length }
      for (const [index, taskId] of taskIds.entries()) {
        try {
          await decide({ taskId, approveResult, approveComment }, !progress.value)
          if (progress.value) progress.value.current = index + 1
        } catch (error) {
          log('error', 'approval', '审批失败:', error)
          failures++
        }
      }
      progress.value = undefined
      if (!failures) showText(approveResult === 'approved' ? '审批通过成功' : '审批不通过成功')
      return !failures
    })

  const changeAmount = (refund: { refundNo: string; taskId: number }, refundAmount: number) =>
    act('modify', async () => {
      const { refundNo, taskId } = refund
      try {
        await approvalApi.modifyRefundAmount({ refundNo, taskId, refundAmount })
        showText('修改金额成功')
      } catch (error) {
        log('error', 'approval', '修改金额失败:', error)
      }
      return false
    })

  return { action, progress, decideTasks, changeAmount }
}
