import { externalStaffApi } from '@/api/staff/external-staff'
import { staffApi, type StaffEntryQuery, type StaffEntryRecord } from '@/api/staff/staff'
import { one, type ListDescription } from '@/components/business/use-record-list'
import { InOutType } from '@/utils/enumerations'
import type { Fact } from '@/utils/grid'
import { plainDays } from '@/utils/list-query'

const fact = (label: string, value?: string): Fact => ({ label, value: value || '—' })

const ofStaff = {
  personType: 1,
  searchPlaceholder: '请输入员工姓名',
  name: '员工姓名',
  place: ({ orgName }: StaffEntryRecord) => fact('组织机构', orgName),
  request: staffApi.listEntryRecordPage,
}

const ofOthers: typeof ofStaff = {
  personType: 2,
  searchPlaceholder: '请输入工作人员姓名',
  name: '工作人员姓名',
  place: ({ positionName }) => fact('岗位', positionName),
  request: (query) => externalStaffApi.getExternalStaffEntryRecordPage({ ...query, personType: 2 }),
}

/** Who went in and out through the stores' gates: staff, or people without an account. */
export function passList(
  isExternal: boolean,
): ListDescription<StaffEntryRecord, StaffEntryQuery, { key: string; facts: Fact[] }> {
  const { personType, searchPlaceholder, name, place, request } = isExternal ? ofOthers : ofStaff
  return {
    searchPlaceholder,
    filterColumns: ({ isBrandSystem }) => [
      ...(isBrandSystem ? [{ key: 'storeId', title: '门店', type: 'selector-store', attrs: one } as const] : []),
      { key: 'inOutType', title: '出入场', type: 'radio', options: InOutType.options },
      { key: 'timeRange', title: '时间', type: 'daterange' },
    ],
    request,
    toQuery({ keyword: personName, timeRange, ...filter }, { storeId = filter.storeId }) {
      const [startTime, endTime] = plainDays(timeRange)
      return { ...filter, personType, personName, storeId, startTime, endTime, sort: 'create_time,desc' }
    },
    toRow: (pass) => ({
      key: pass.requestNo,
      facts: [
        { ...fact(name, pass.personName), class: 'wide sum' },
        fact('联系方式', pass.phone),
        place(pass),
        fact('出入场门店', pass.storeName),
        fact('出入场', InOutType.get(pass.inOutType)),
        fact('出入场方式', pass.entryMethod),
        { ...fact('时间', pass.createTime), class: 'wide' },
      ],
    }),
    emptyText: '暂无出入场记录',
  }
}
