import type { ClassOperationRecord, ScheduleClassUser } from '@/api/business'
import { formatDateTime } from '@/utils/date'
import { ArriveStatus, ClassOperationType, OperatorType, ReserveMethod } from '@/utils/enumerations'

/** What was done in one step of a class, for all its members. */
export interface ClassOperationDisplay {
  type: string
  method: string[]
  name: string[]
  description: string[]
  time: string[]
}

/** A card of ClassRecords. */
export interface ShownRecord {
  time?: string
  lines: [label: string, text?: string][]
}

const endStatusTexts = ['', '会员已确认未上课', '会员已确认上课']
const verifyStatusTexts = ['', '未上课', '已上课']
const pickText = (texts: string[], index = 0) => texts[index] || ''

type Member = ScheduleClassUser | undefined
const arrival = (member: Member) => member?.coachRemark || (ArriveStatus.get(member?.arriveStatus) ?? '')
const confirmation = (member: Member) => pickText(endStatusTexts, member?.endStatus) || '会员未确认'
const verdict = (member: Member) => member?.verifyExplan || pickText(verifyStatusTexts, member?.verifyStatus)

const { BOOK, CHANGE, CANCEL, SIGN_IN, SIGN_OUT, CONFIRM, CONFIRM_SELF, VERIFY } = ClassOperationType

/** The steps that belong to the class itself, with what each tells of a member. Bookings have records of their own. */
const stateOf: Record<number, ((member: Member) => string) | undefined> = {
  [SIGN_IN]: arrival,
  [SIGN_OUT]: arrival,
  [CONFIRM]: confirmation,
  [CONFIRM_SELF]: confirmation,
  [VERIFY]: verdict,
}

/** One entry a step, in the order in which the steps came. Each member's state is the present one. */
export function buildClassOperationRecords(
  records: ClassOperationRecord[] = [],
  members: ScheduleClassUser[] = [],
): ClassOperationDisplay[] {
  const memberOf = new Map(members.map((member) => [String(member.userId), member]))
  const steps = new Map<number, ClassOperationDisplay>()
  for (const { operationType, userId, reserveMethod, operatorName, operateTime } of records) {
    const state = stateOf[operationType]
    if (!state) continue
    const step = steps.get(operationType) ?? {
      type: ClassOperationType.get(operationType) ?? '',
      method: [],
      name: [],
      description: [],
      time: [],
    }
    steps.set(operationType, step)
    const member = memberOf.get(String(userId))
    const add = (list: string[], text?: string) => text && list.push(text)
    add(step.method, OperatorType.get(reserveMethod))
    add(step.name, operatorName)
    add(step.description, [member?.userName, state(member)].filter(Boolean).join(','))
    add(step.time, formatDateTime(operateTime))
  }
  return [...steps.values()]
}

const listed = (texts: string[]) => texts.join('、')

/** The same, as the pages show it. */
export const attendanceRecords = (records?: ClassOperationRecord[], members?: ScheduleClassUser[]): ShownRecord[] =>
  buildClassOperationRecords(records, members).map(({ type, method, name, description, time }) => ({
    time: time[0],
    lines: [
      ['操作类型', type],
      ['操作方式', listed(method)],
      ['姓名', listed(name)],
      ['教练备注/店长核实情况说明', listed(description)],
      ...(time.length > 1 ? [['操作时间', listed(time)] as [string, string]] : []),
    ],
  }))

export const reserveMethodName = (method?: number) => ReserveMethod.get(method) ?? '-'

const bookingSteps = [BOOK, CHANGE, CANCEL]

/** What was done before the class. */
export const bookingRecords = (records: ClassOperationRecord[] = []): ShownRecord[] =>
  records
    .filter(({ operationType }) => bookingSteps.includes(operationType))
    .map(({ operationType, operateTime, operatorName, reserveMethod, remark }) => ({
      time: formatDateTime(operateTime),
      lines: [
        ['操作人', operatorName],
        ['操作类型', ClassOperationType.get(operationType) ?? ''],
        ['预约方式', reserveMethodName(reserveMethod)],
        ['操作内容', remark],
      ],
    }))
