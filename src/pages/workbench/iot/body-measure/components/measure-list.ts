import { iotApi } from '@/api/device/iot'
import type { BodyMeasureRecord, CoachMeasureQuery, MemberMeasureQuery } from '@/api/training/body-measure'
import type { MeasureMode } from '@/components/business/body-measure-detail'
import { one, type ListDescription } from '@/components/business/use-record-list'
import { sendWithRoles } from '@/hooks/send-with-roles'
import { useAuthStore } from '@/store/modules/auth.store'
import { bmiLevelText, bodyMeasureRecordKey, bodyMeasureUserName, formatMeasureValue, measureStatus } from '@/utils/body-measure'
import { formatDate } from '@/utils/date'
import { parseOptionalNumber } from '@/utils/display-text'
import { anyMember } from '@/utils/enumerations'
import { dayRange } from '@/utils/list-query'
import { emptyPage } from '@/utils/request'

function measureFacts(record: BodyMeasureRecord, mode: MeasureMode) {
  const time = (pattern: string) => formatDate(record.createTime, pattern) || '--'
  const values = [
    { label: '体重', value: `${formatMeasureValue(record.weight)}kg` },
    { label: 'BMI', value: formatMeasureValue(record.bmi) },
    { label: '身体年龄', value: `${formatMeasureValue(record.metabolicAge, 0)}岁` },
  ]
  if (mode === 'member') return [...values, { label: '添加时间', value: time('YYYY.MM.DD HH:mm'), class: 'wide' }]
  return [
    { label: '体测时间', value: time('YYYY.MM.DD') },
    { label: '体型', value: bmiLevelText(record.bmi) || '--' },
    ...values,
    { label: '体测仪', value: record.deviceName || '--' },
  ]
}

const toRow = (record: BodyMeasureRecord, mode: MeasureMode) => ({
  key: bodyMeasureRecordKey(record),
  id: (mode === 'coach' ? record.staffId : record.userId) ?? '',
  name: bodyMeasureUserName(record),
  phone: record.phone || '--',
  gender: parseOptionalNumber(record.gender),
  photo: record.avatar,
  grid: measureFacts(record, mode),
  status: undefined,
  state: mode === 'member' ? measureStatus(record) : undefined,
  record,
})

type Query = MemberMeasureQuery | CoachMeasureQuery

/** What the scales have measured, of members or of coaches. Who is only a coach sees their own. */
export function measureList(mode: MeasureMode): ListDescription<BodyMeasureRecord, Query, ReturnType<typeof toRow>> {
  const auth = useAuthStore()
  const isOwn = () => mode === 'coach' && auth.isCoach
  return {
    searchFor: anyMember,
    searchKeys: ['userId', 'staffId'],
    defaultFilter: () => ({ staffId: isOwn() ? auth.staffId : null }),
    filterColumns: () => [
      { key: 'measureTime', title: '体测时间', type: 'daterange' },
      { key: 'storeId', title: '所在门店', type: 'selector-store', attrs: one },
    ],
    async request(query) {
      if (!query.coachRole) return iotApi.getPtMemberBodyMeasurePage(query)
      return sendWithRoles(async () => {
        const staffId = isOwn() ? auth.staffId : query.staffId
        return isOwn() && !staffId ? emptyPage : iotApi.getCoachBodyMeasurePage({ ...query, staffId })
      })
    },
    toQuery({ measureTime, ...filter }, { storeId }) {
      const [startTime, endTime] = dayRange(measureTime)
      const query = { storeId, ...filter, startTime, endTime }
      return mode === 'coach' ? { ...query, coachRole: true } : { ...query, coachRole: false }
    },
    toRow: (record) => toRow(record, mode),
    emptyText: '暂无体测记录',
  }
}
