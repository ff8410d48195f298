import type { CourseSchedule, ScheduleClassUser } from '@/api/business'
import { dateFormats, formatDate } from '@/utils/date'
import { ArriveStatus } from '@/utils/enumerations'
import { membersOf } from '../members'

/** Tabs of the class list. Not the status of a class: what was signed out waits for the member, or for the manager. */
export const ClassListStatus = { BOOKED: 1, RUNNING: 2, TO_CONFIRM: 3, DONE: 4, CANCELLED: 5, TO_VERIFY: 6 } as const
const { BOOKED, RUNNING, TO_CONFIRM, DONE, CANCELLED, TO_VERIFY } = ClassListStatus

export const classTabs = [
  { key: BOOKED, name: '待上课', color: '#016fde' },
  { key: RUNNING, name: '上课中', color: '#019b39' },
  { key: TO_CONFIRM, name: '待会员确认', color: '#f5a623' },
  { key: DONE, name: '上课完成', color: '#019b39' },
  { key: TO_VERIFY, name: '已上未消', color: '#ff2e1f' },
  { key: CANCELLED, name: '已取消', color: '#ff2e1f' },
]

/** Whom a card is about: one member, or all who share the tab. */
export function peopleOf({ scheduleClassUserResDTO: only, scheduleClassUserList: all }: CourseSchedule, tab: number): ScheduleClassUser[] {
  const isAboutOne = [TO_CONFIRM, CANCELLED, TO_VERIFY].some((status) => status === tab)
  return isAboutOne && only ? [only] : (all ?? []).filter(({ status }) => status === tab)
}

/**
 * Whom a step of the class is for: everybody who is as far as the class, also where the card is about one of them.
 * Who hasn't been seen is absent.
 */
export function peopleAtStep(lesson: CourseSchedule) {
  const members = membersOf(lesson)
  const { scheduleClassUserResDTO: only } = lesson
  return (members.length || !only ? members : [only]).map(({ arriveStatus, coachRemark = '', ...person }) => ({
    ...person,
    arriveStatus: arriveStatus || ArriveStatus.ABSENT,
    coachRemark,
  }))
}

/** When the class is planned; once it is over, when it was. */
export function formatClassTimeRange(lesson: CourseSchedule, tab: number) {
  const isPlanned = tab === BOOKED || tab === RUNNING
  const [start, end] = isPlanned
    ? [lesson.scheduleStartTime, lesson.scheduleEndTime]
    : [lesson.coachStartTime, lesson.coachEndTime]
  const day = formatDate(start || end, 'YYYY.MM.DD')
  const time = (value?: string) => formatDate(value, dateFormats.TIME, isPlanned ? '-' : '')
  return day ? `${day} ${time(start)}-${time(end)}` : '-'
}

const names = { signIn: '上课', prepare: '备课', signOut: '下课', confirm: '确认', verify: '核实', open: '查看' }
export type ClassAction = keyof typeof names

interface Circumstances {
  tab: number
  isBrandSystem: boolean
  isStoreManager: boolean
  /** The brand lets members confirm on the coach's phone. */
  canConfirmHere: boolean
}

const offers: Record<number, ClassAction[] | undefined> = {
  [BOOKED]: ['signIn', 'prepare'],
  [RUNNING]: ['signOut'],
  [TO_CONFIRM]: ['confirm'],
  [TO_VERIFY]: ['verify'],
  [DONE]: ['open'],
  [CANCELLED]: ['open'],
}

/** What can be done with a class: in head office it can only be looked at. */
export function classActions(
  { preparationStatus }: Pick<CourseSchedule, 'preparationStatus'>,
  { tab, isBrandSystem, isStoreManager, canConfirmHere }: Circumstances,
) {
  const allowed: Partial<Record<ClassAction, boolean>> = {
    prepare: preparationStatus === 1 || preparationStatus === 2,
    confirm: canConfirmHere,
    verify: isStoreManager,
  }
  return (offers[tab] ?? [])
    .filter((key) => key === 'open' || (!isBrandSystem && (allowed[key] ?? true)))
    .map((key) => ({ key, text: names[key] }))
}
