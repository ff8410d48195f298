import type { RefundApprovalTask } from '@/api/finance/approval'
import type { DetailFact } from '@/components/common/fact-cards'
import { formatDateTime } from '@/utils/date'
import { recordsOf } from '@/utils/records-of'
import type { ApiResponse } from '@/utils/request'
import { isSameId } from '@/utils/same-id'
import { contractApprovals, refundApprovals, rejectedTab, results, type ApprovalKind } from './approval-kinds'
import type { Decide } from './use-decisions'

/** What the page of a task was opened with. */
interface Sent {
  type?: string
  dataType?: string
  taskId?: string
  processInstanceId?: string
  contractNo?: string
  refundNo?: string
}

/** A task on its page. */
export interface ShownTask {
  taskId: number
  facts: DetailFact[]
  decide: Decide
  /** The refund whose amount may be lowered. */
  refund?: RefundApprovalTask
}

interface Task {
  taskId: number
  processInstanceId: number
  approveComment?: string
  lastAssigneeName?: string
  finishTime?: string
}

/** A number may fit several tasks, and a decided one may have no id of its own. Another never stands in for it: staff would decide that one. */
function findTask<T extends Task>(tasks: T[], { taskId, processInstanceId }: Sent) {
  if (!taskId && !processInstanceId) return tasks[0]
  return (
    tasks.find((task) => taskId && isSameId(task.taskId, taskId)) ??
    tasks.find((task) => processInstanceId && isSameId(task.processInstanceId, processInstanceId))
  )
}

const decisionFacts = ({ lastAssigneeName, finishTime, approveComment }: Task, tab: number): DetailFact[] => [
  ...(tab ? [{ label: '审批人', value: lastAssigneeName }, { label: '审批时间', value: formatDateTime(finishTime) }] : []),
  ...(tab === rejectedTab ? [{ label: '未通过原因', value: approveComment }] : []),
]

async function load<T extends Task, Query>(kind: ApprovalKind<T, Query>, sent: Sent): Promise<ApiResponse<ShownTask | null>> {
  const tab = Number(sent.type)
  const { contractNo, refundNo } = sent
  const query = { page: 1, size: 10, contractNo, refundNo, approveResult: results[tab] }
  const { data, ...reply } = await kind.list.request(query as Query, tab)
  const task = findTask(recordsOf(data), sent)
  if (!task) return { ...reply, data: null }
  return {
    ...reply,
    data: {
      taskId: task.taskId,
      facts: [...kind.details(task), ...decisionFacts(task, tab)],
      decide: kind.decide,
      refund: kind.changeable?.(task),
    },
  }
}

/** There is no request for one task: its list is asked for its number. */
export function loadTask(sent: Sent) {
  if (sent.dataType === '1') return load(contractApprovals, sent)
  if (sent.dataType === '2') return load(refundApprovals, sent)
}
