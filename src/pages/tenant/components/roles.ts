import { roleApi, type RoleDetail, type RoleQuery } from '@/api/staff/role'
import type { ListDescription } from '@/components/business/use-record-list'
import type { RecordField } from '@/components/common/record-card'
import { SystemType } from '@/utils/enumerations'
import { plainDays } from '@/utils/list-query'

/** The brand's roles, those of the head office and those of the stores. */
export const roleList: ListDescription<RoleDetail, RoleQuery, { role: RoleDetail; fields: RecordField[] }> = {
  tabs: [
    { key: SystemType.BRAND, name: '品牌角色' },
    { key: SystemType.STORE, name: '门店角色' },
  ],
  tabColumns: 2,
  searchPlaceholder: '请输入角色名称',
  filterColumns: () => [{ key: 'createTime', title: '创建时间', type: 'daterange' }],
  request: roleApi.getRolePage,
  toQuery({ keyword: name, createTime }, { tab: systemType }) {
    const [beginTime, endTime] = plainDays(createTime)
    return { systemType, name, beginTime, endTime, sort: 'create_time,desc' }
  },
  toRow: (role) => ({
    role,
    fields: [
      { key: 'name', label: '角色名称', value: role.name, isName: true },
      { key: 'count', label: '关联账号数量', value: role.count },
      { key: 'description', label: '角色描述', value: role.description },
      { key: 'creator', label: '创建人', value: role.createUserName },
      { key: 'time', label: '创建时间', value: role.createTime },
    ],
  }),
  emptyText: '暂无角色',
}
