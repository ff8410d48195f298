import { externalStaffApi, type ExternalStaff, type ExternalStaffQuery } from '@/api/staff/external-staff'
import { one, type ListDescription } from '@/components/business/use-record-list'
import type { RecordField } from '@/components/common/record-card'
import { ExternalStaffPost } from '@/utils/enumerations'
import { idTexts, plainDays } from '@/utils/list-query'

/** People who work in a store without an account. */
export const externalStaffList: ListDescription<ExternalStaff, ExternalStaffQuery, { id: number; fields: RecordField[] }> = {
  searchPlaceholder: '请输入员工姓名',
  filterColumns: ({ isBrandSystem }) => [
    ...(isBrandSystem ? [{ key: 'storeId', title: '门店', type: 'selector-store', attrs: one } as const] : []),
    { key: 'post', title: '岗位', type: 'radio', options: ExternalStaffPost.options },
    { key: 'createTime', title: '创建时间', type: 'daterange' },
  ],
  request: externalStaffApi.getExternalStaffPage,
  toQuery({ keyword: name, createTime, ...filter }, { storeId = filter.storeId }) {
    const [beginTime, endTime] = plainDays(createTime)
    return { ...filter, name, storeId: idTexts(storeId)[0], beginTime, endTime }
  },
  toRow: ({ id, name, phone, storeName, post }) => ({
    id,
    fields: [
      { key: 'name', label: '姓名', value: name, isName: true },
      { key: 'phone', label: '联系方式', value: phone },
      { key: 'store', label: '门店', value: storeName },
      { key: 'post', label: '岗位', value: ExternalStaffPost.get(post) },
    ],
  }),
  emptyText: '暂无工作人员',
}
