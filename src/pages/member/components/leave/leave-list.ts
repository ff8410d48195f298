import { memberApi, type MemberLeave, type MemberLeaveQuery } from '@/api/member'
import { one, type ListDescription } from '@/components/business/use-record-list'
import type { FilterColumn } from '@/components/common/filter-drawer/filter-column'
import { formatDateTime } from '@/utils/date'
import { LeaveStatus, MemberType } from '@/utils/enumerations'
import { createGridBuilder } from '@/utils/grid'
import { dayRange } from '@/utils/list-query'
import { createMemberListAdapter } from '@/utils/member-rows'

const time = (value: unknown) => formatDateTime(value as string, '--')

const adapter = createMemberListAdapter(
  createGridBuilder<MemberLeave>([
    { label: '请假操作时间', valueKey: 'applyTime', formatter: time, class: 'wide' },
    { label: '请假开始时间', valueKey: 'leaveStartTime', formatter: time, class: 'wide' },
    { label: '计划请假天数', valueKey: ({ leaveDays }) => (leaveDays === undefined ? '--' : `${leaveDays}天`), class: 'wide' },
  ]),
)
const toRow = (leave: MemberLeave) => ({ ...adapter.toRow(leave), leaveStatus: leave.status, status: undefined })

export const leaveList: ListDescription<MemberLeave, MemberLeaveQuery, ReturnType<typeof toRow>> = {
  searchFor: [MemberType.CARD_MEMBER, MemberType.PT_MEMBER],
  searchKeys: ['userId'],
  filterColumns: ({ isBrandSystem }): FilterColumn[] => [
    ...(isBrandSystem ? [{ key: 'storeId', title: '请假门店', type: 'selector-store', attrs: one } as const] : []),
    { key: 'status', title: '请假状态', type: 'radio', options: LeaveStatus.options },
    { key: 'operationTimeRange', title: '操作时间', type: 'daterange' },
    { key: 'leaveStartTimeRange', title: '请假开始时间', type: 'daterange' },
  ],
  request: memberApi.getMemberLeavePage,
  toQuery({ operationTimeRange, leaveStartTimeRange, ...filter }, { storeId = filter.storeId }) {
    const [operationStartTime, operationEndTime] = dayRange(operationTimeRange)
    const [leaveStartTime, leaveEndTime] = dayRange(leaveStartTimeRange)
    const times = { operationStartTime, operationEndTime, leaveStartTime, leaveEndTime }
    return { ...filter, ...times, storeId, sort: 'create_time,desc' }
  },
  toRow,
  emptyText: '暂无请假记录',
}
