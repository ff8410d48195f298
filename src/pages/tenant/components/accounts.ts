import { staffApi, type Staff, type StaffPageQuery } from '@/api/staff/staff'
import type { ListDescription } from '@/components/business/use-record-list'
import { StaffStatus } from '@/utils/enumerations'
import { plainDays } from '@/utils/list-query'
import type { MemberItemRow } from '@/utils/member-rows'

const blank = '—'
const joined = (names: string[] = []) => names.join(', ') || blank

/** The brand's staff accounts by state. */
export const accountList: ListDescription<Staff, StaffPageQuery, MemberItemRow> = {
  tabs: StaffStatus.list.map(({ id, name }) => ({ key: id, name })),
  searchPlaceholder: '请输入查询名称',
  filterColumns: () => [{ key: 'createTime', title: '入职时间', type: 'daterange' }],
  request: staffApi.listPage,
  toQuery({ keyword: name, createTime }, { tab: status, storeId }) {
    const [beginTime, endTime] = plainDays(createTime)
    return { status, storeId, name, beginTime, endTime, sort: 'create_time,desc' }
  },
  toRow: ({ id, name, phone, phoneRaw, sex, avatar, photoUrl, ...staff }) => ({
    id,
    name,
    phone,
    phoneRaw,
    gender: sex,
    photo: avatar || photoUrl,
    tags: [...new Set([...(staff.brandRoleNames ?? []), ...(staff.storeRoleNames ?? [])])].map((role) => ({ name: role })),
    grid: [
      { label: '品牌总部组织机构', value: joined(staff.brandDeptNames), class: 'whole' },
      { label: '门店组织机构', value: joined(staff.storeDeptNames), class: 'whole' },
      { label: '入职日期', value: staff.createTime || blank, class: 'wide' },
    ],
  }),
  emptyText: '暂无员工账号',
}
