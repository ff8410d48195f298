import { LeaveStatus } from '../../../src/utils/enumerations/member'
import { CourseBillingMode } from '../../../src/utils/enumerations/product'
import {
  ArriveStatus,
  BookingTerminal,
  ClassOperationType,
  ClassStatus,
  coachReviewDimensions,
  ReserveMethod,
  storeReviewDimensions,
} from '../../../src/utils/enumerations/training'
import { isFrozen, isLeft, type HeldCourse, type HoldingRecords } from '../business/holdings'
import { addDays, addMinutes } from '../clock'
import type { MemberRecords, Person } from '../member/records'
import { Random } from '../random'
import { isActiveStaff, type PeopleRecords } from '../staff/people'
import type { Tools } from '../tools'
import { addClass, addGuests } from './booking'
import * as life from './classes'
import type { ClassRecord, ClassRecords, Evaluation, Place } from './classes'
import { isDuring } from './coach-hours'
import type { CoachRecord, CoachRecords } from './coaches'

type Club = PeopleRecords & CoachRecords & MemberRecords & HoldingRecords

const managerName = '陈嘉树'

/** A member with what pays for the class. */
interface Trainee {
  person: Person
  course: HeldCourse
  /** Lessons that were used before now, and that no class tells of yet. */
  untold: number
  /** From this time on they have recovered from their last class. */
  restedAt: string
}

const [daysBefore, daysAhead] = [21, 9]
const startHours = ['09', '10', '11', '14', '15', '16', '17', '18', '19', '20']
const aDay = 24 * 60
const [notHeld, held] = [1, 2]
/** Where a class can be confirmed: member app, the coach's phone, terminal. */
const terminals = [1, 1, 2, 3]

const reasons = ['会员临时出差', '会员身体不适', '教练参加培训']
const words = ['动作讲解很细，练完第二天不酸。', '教练会按我的膝盖情况换动作，很放心。', '最后十分钟有点赶。', '更衣室排队久了一点，课程本身很好。', '']
const replies = ['谢谢您的反馈，下次课会多留十分钟拉伸。', '感谢认可，我们周五见！', '更衣室正在加柜子，月底完工。']

/** Every test starts a fresh club, most of them at the same time. */
let lastMade: { key: string; records: ClassRecords } | undefined

export function makeClasses(tools: Tools, club: Club): ClassRecords {
  const key = [tools.clock.time(), club.members.length].join()
  if (lastMade?.key !== key) lastMade = { key, records: teach(tools, club) }
  return structuredClone(lastMade.records)
}

/** The classes of the last weeks and the next days. They tell of lessons that the holdings already count as used. */
function teach({ clock }: Tools, club: Club): ClassRecords {
  const random = new Random()
  const now = clock.time()
  const days = Array.from({ length: daysBefore + daysAhead + 1 }, (_, index) => addDays(clock.day(), index - daysBefore))
  const records = { ...club, classes: [] as ClassRecord[], evaluations: [] as Evaluation[] }

  const away = new Set(club.leaves.filter(({ status }) => status === LeaveStatus.RUNNING).map(({ userId }) => userId))
  const persons = new Map(club.members.map((person) => [person.userId, person]))
  const trainees = club.courses
    .filter(({ userId }) => !away.has(userId))
    .map((course): Trainee => {
      const untold = course.cardTag === CourseBillingMode.LESSON ? course.totalCount - course.availableCount : Infinity
      return { course, person: persons.get(course.userId)!, untold, restedAt: '' }
    })

  function canCome(start: string, { course, untold, restedAt }: Trainee) {
    if (start < restedAt || (course.expireTime ?? start) < start) return false
    if (start < now) return !!course.activeTime && course.activeTime < start && untold > 0
    return isLeft(course) && !isFrozen(course) && course.availableCount > 0
  }

  function book(coach: CoachRecord, own: Trainee[], start: string) {
    const able = own.filter((trainee) => canCome(start, trainee))
    const first = able.length ? random.pick(able) : undefined
    const course = coach.courseList?.find(({ name }) => first?.course.courseNames.includes(name))
    if (!first || !course) return
    const span = { scheduleStartTime: start, scheduleEndTime: addMinutes(start, course.duration) }
    const last = records.classes[records.classes.length - 1]
    if (last?.coachId === coach.staffId && isDuring(last, span)) return

    const friends = able.filter((other) => other.person !== first.person && other.course.courseNames.includes(course.name))
    const guests = [first, ...friends.slice(0, random.whole(0, Math.min(1, course.teachingMethod - 1)))]
    for (const guest of guests) {
      guest.untold--
      guest.restedAt = addMinutes(start, random.whole(2, 5) * aDay)
    }
    const wished = addMinutes(start, -random.whole(1, 4) * aDay + random.whole(-60, 60))
    const time = wished < now ? wished : now
    const reserveMethod = random.chance(0.3) ? ReserveMethod.MEMBER : ReserveMethod.COACH
    const place = { coachId: coach.staffId, courseId: course.id, storeId: coach.storeList![0].id }
    const lesson = addClass(records, { ...place, ...span }, course, time)
    const guestList = guests.map(({ person, course: { cardId } }) => ({ userId: person.userId, userName: person.name, phone: person.phone, cardId }))
    addGuests(records, lesson, guestList, time, reserveMethod)
    const operatorName = reserveMethod === ReserveMethod.MEMBER ? first.person.name : coach.name
    life.note(lesson, ClassOperationType.BOOK, time, { reserveMethod, operatorName })
    live(lesson, coach.name ?? '')
  }

  /** What has become of a class by now. */
  function live(lesson: ClassRecord, coachName: string) {
    const { scheduleStartTime: start, scheduleEndTime: end, places } = lesson
    const cancelTime = addMinutes(start, -aDay + random.whole(-60, 60))
    if (random.chance(0.06) && cancelTime > lesson.createTime && cancelTime < now)
      return life.cancel(lesson, places, coachName, random.pick(reasons), cancelTime)
    if (start > now) return
    const hasCome = random.chance(0.93)
    const { ABSENT, ARRIVED } = ArriveStatus
    const arrival = () => (hasCome ? { arriveStatus: ARRIVED } : { arriveStatus: ABSENT, coachRemark: '电话未接通，等了二十分钟' })
    life.signIn(records, lesson, arrival, coachName, start)
    if (end > now) return
    life.signOut(lesson, arrival, coachName, end)
    if (hasCome) for (const place of places) if (random.chance(0.85)) confirm(lesson, place, coachName)
  }

  function confirm(lesson: ClassRecord, place: Place, coachName: string) {
    const time = addMinutes(lesson.scheduleEndTime, random.whole(1, 90))
    if (time > now) return
    const endTerminal = random.pick(terminals)
    life.complete(records, lesson, place, time, { endStatus: held, endTerminal, endMethod: endTerminal, deductCount: 1 })
    const isByCoach = endTerminal === BookingTerminal.COACH
    life.note(lesson, isByCoach ? ClassOperationType.CONFIRM : ClassOperationType.CONFIRM_SELF, time, {
      userId: place.userId,
      reserveMethod: isByCoach ? ReserveMethod.COACH : ReserveMethod.MEMBER,
      operatorName: isByCoach ? coachName : place.userName,
    })
  }

  /** After some days the manager has looked at what nobody confirmed. */
  function lookBack(lesson: ClassRecord) {
    const time = addMinutes(lesson.scheduleEndTime, 5 * aDay)
    if (time > now) return
    for (const place of life.placesIn(lesson, ClassStatus.SIGNED_OUT)) {
      const verdict =
        place.arriveStatus === ArriveStatus.ARRIVED
          ? { verifyStatus: held, verifyExplan: '监控核实已上课', deductCount: 1 }
          : { verifyStatus: notHeld, verifyExplan: '会员未到店' }
      life.verify(records, lesson, place, verdict, managerName, time)
    }
  }

  function review(evaluation: Evaluation) {
    const evaluateTime = addMinutes(evaluation.createTime, random.whole(5, 900))
    if (evaluateTime > now || random.chance(0.45)) return
    const type = random.pick([1, 1, 1, 1, 2, 3])
    const scores = (dimensions: object) =>
      Object.keys(dimensions).map((code) => ({ code, score: 6 - type - random.pick([0, 0, 0.5, 1]) }))
    const isAnswered = random.chance(0.6)
    Object.assign(evaluation, {
      status: isAnswered ? 3 : 2,
      type,
      evaluateTime,
      storeScoreList: scores(storeReviewDimensions),
      storeEvaluation: random.pick(words),
      coachScoreList: scores(coachReviewDimensions),
      coachEvaluation: random.pick(words),
      content: isAnswered ? random.pick(replies) : undefined,
    })
  }

  const active = new Set(club.staff.filter(isActiveStaff).map(({ id }) => id))
  for (const coach of club.coaches.filter(({ staffId }) => active.has(staffId))) {
    const own = trainees.filter(({ person }) => person.coachId === coach.staffId)
    for (const day of days)
      for (const hour of startHours) if (random.chance(day > now ? 0.25 : 0.45)) book(coach, own, `${day} ${hour}:00:00`)
  }
  life.passClassTime(records, now)
  records.classes.forEach(lookBack)
  records.evaluations.forEach(review)
  return { classes: records.classes, evaluations: records.evaluations }
}
