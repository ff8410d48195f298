import { describe, expect, test } from 'vitest'
import type { ClassEvaluation, CourseSchedule, TimeSlot } from '../../src/api/business'
import type { PageResult } from '../../src/utils/request'
import { signedIn } from '../test-client'
import { activate, freeze, FreezeSource } from '../world/business/holdings'

const [power, barbell] = [3001, 3002]
const [coachId, otherCoach] = [1014, 1013]
const operatorName = '罗一舟'
const at = (time: string, end: string, day = '2026-03-19') => ({
  scheduleStartTime: `${day} ${time}:00`,
  scheduleEndTime: `${day} ${end}:00`,
})

/** An empty calendar, and three members whose courses have ten lessons left. */
function club() {
  const client = signedIn()
  const { world, send } = client
  world.classes.length = world.evaluations.length = 0
  const guests = [0, 1, 2].map((index) => {
    const person = world.members[index]
    const course = world.courses[index]
    Object.assign(course, { userId: person.userId, cardTag: 1, courseNames: ['增肌力量私教', '杠铃基础'], freezeStatus: 1, freezeSource: undefined })
    Object.assign(course, { finishSource: undefined, totalCount: 10, availableCount: 10, donateCount: 0, totalDays: 90 })
    activate(course, '2026-03-01 00:00:00')
    return { userId: person.userId, userName: person.name, phone: person.phone, cardId: course.cardId }
  })
  const book = (members: typeof guests, more: object = {}) => {
    const choice = { coachId, courseId: power, storeId: 101, ...at('10:00', '11:00') }
    const names = { coachName: '', courseName: '', teachingMethod: 1, operatorName }
    send('POST /ptBusinessSchedule/edit/add', { ...choice, ...names, scheduleClassUserList: members, ...more })
    return world.classes.at(-1)!
  }
  const rows = (status: number, list: 'Class' | 'Schedule' = 'Class') =>
    send<PageResult<CourseSchedule>>(`GET /ptBusiness${list}/search/page`, { page: 0, size: 50, status }).records
  const sign = (classNo: string, signInOrOut: number, arriveStatus = 2) => {
    const places = world.classes.find((lesson) => lesson.classNo === classNo)!.places.filter(({ status }) => status === signInOrOut)
    const userList = places.map(({ id, userId }) => ({ id, userId, classNo, arriveStatus, coachRemark: '' }))
    return send('POST /ptBusinessClass/edit', { classNo, signInOrOut, operatorName, userList })
  }
  const lessonsLeft = ({ cardId }: { cardId: number }) => world.courses.find((course) => course.cardId === cardId)!.availableCount
  return { ...client, guests, book, rows, sign, lessonsLeft }
}

describe('what can be booked', () => {
  test.each([
    ['an hour of another class', { ...at('10:30', '11:30') }, '该时段教练已有其他课程'],
    ['the lunch break', { ...at('11:30', '12:30') }, '该时段不在教练的工作时间内'],
    ['this morning', { ...at('09:00', '10:00', '2026-03-18') }, '该时段已经过去'],
    ['another store', { storeId: 102, ...at('14:00', '15:00') }, '该教练不在这家门店上课'],
    ['somebody else at the time of their class', { coachId: otherCoach, ...at('10:30', '11:30') }, '在该时段已有其他课程'],
    ['the same class again', { courseId: barbell }, '已预约这节课'],
  ])('not %s', (_, more, reason) => {
    const { guests, book, world } = club()
    book([guests[0]], { courseId: barbell })
    expect(() => book([guests[0]], more)).toThrow(reason)
    expect(world.classes).toHaveLength(1)
  })

  test('friends join a class until its seats are taken', () => {
    const { guests, book, world } = club()
    book([guests[0]], { courseId: barbell })
    expect(() => book(guests.slice(1), { courseId: barbell })).toThrow('该课程只剩1个名额')
    book([guests[1]], { courseId: barbell })
    expect(world.classes.map(({ places }) => places.length)).toEqual([2])
    expect(() => book([guests[2]], { courseId: barbell })).toThrow('该课程名额已满')
  })

  test('no coach on leave or with a full week, and the hours say what is taken', () => {
    const { guests, book, world, send } = club()
    book([guests[0]], { courseId: barbell })
    const coaches = (day: string) =>
      send<{ name: string }[]>('POST /ptBusinessSchedule/search/findByCourseId', { courseId: power, storeId: 101, startTime: `${day} 00:00:00`, endTime: `${day} 23:59:59` })
    const day = '2026-03-19'
    const isOffered = () => coaches(day).some(({ name }) => name === operatorName)
    expect(isOffered()).toBe(true)
    const coach = world.coaches.find(({ staffId }) => staffId === coachId)!
    const slots = (courseId: number) =>
      send<TimeSlot[]>('POST /ptBusinessSchedule/search/courseScheduleWorkTimeGenerateTime', { courseId, coachId, scheduleStartTime: day, scheduleEndTime: day })
    coach.weekMaxClassCount = 1
    expect(isOffered()).toBe(false)
    expect(slots(barbell).filter(({ whetherFull }) => !whetherFull).map(({ time }) => time)).toEqual(['10:00'])
    coach.weekMaxClassCount = 40

    expect(slots(power).filter(({ whetherFull }) => whetherFull).map(({ time }) => time)).toEqual(['09:30', '10:00', '10:30'])
    expect(slots(barbell).find(({ time }) => time === '10:00')).toMatchObject({ whetherFull: false, currentPeople: 1, maxPeople: 2, currentCourseId: barbell })

    world.coachLeaves.push({ ...world.coachLeaves[0], staffId: coachId, leaveStartTime: day, leaveEndTime: day })
    expect(isOffered()).toBe(false)
    expect(slots(power)).toEqual([])
  })
})

describe('a booked class', () => {
  test('moves as a whole, or lets one member go to another time', () => {
    const { guests, book, world, send } = club()
    const lesson = book(guests.slice(0, 2), { courseId: barbell })
    const move = (to: object, userIdList: number[], scopeType: number) =>
      send('POST /ptBusinessSchedule/edit', {
        classNo: lesson.classNo, coachId, coachName: '', courseId: barbell, courseName: '', storeId: 101, teachingMethod: 2,
        ...to, scopeType, userIdList, modifyReason: '会员临时有事', operatorName,
      })
    move(at('10:30', '11:30'), [], 0)
    expect(world.classes).toMatchObject([at('10:30', '11:30')])
    move(at('15:00', '16:00'), [guests[1].userId], 1)
    expect(world.classes.map(({ places }) => places.map(({ userId }) => userId))).toEqual([[guests[0].userId], [guests[1].userId]])
    expect(lesson.operations.map(({ operationType }) => operationType)).toEqual([1, 2, 2])
  })

  test('can be joined by the last member of another, whose time is free then', () => {
    const { guests, book, send, rows } = club()
    const lesson = book([guests[0]], { courseId: barbell })
    const other = book([guests[1]], { courseId: barbell, ...at('15:00', '16:00') })
    send('POST /ptBusinessSchedule/edit', {
      classNo: lesson.classNo, coachId, coachName: '', courseId: barbell, courseName: '', storeId: 101, teachingMethod: 2,
      ...at('15:00', '16:00'), scopeType: 0, userIdList: [], modifyReason: '和朋友一起上', operatorName,
    })
    expect(other.places.map(({ userId }) => userId)).toEqual([guests[1].userId, guests[0].userId])
    expect(rows(1, 'Schedule')).toHaveLength(1)
    const week = { startDate: '2026-03-16', endDate: '2026-03-22' }
    expect(send('GET /ptBusinessSchedule/search/calendar', week)).toMatchObject({ records: [{ scheduleClassList: [{ classNo: other.classNo }] }] })
    book([guests[2]])
  })

  test('lets a member go to another coach within its own hour', () => {
    const { guests, book, send, world } = club()
    const { classNo } = book(guests.slice(0, 2), { courseId: barbell })
    send('POST /ptBusinessSchedule/edit', {
      classNo, coachId: otherCoach, coachName: '', courseId: barbell, courseName: '', storeId: 101, teachingMethod: 2,
      ...at('10:30', '11:30'), scopeType: 1, userIdList: [guests[1].userId], modifyReason: '换教练', operatorName,
    })
    expect(world.classes.map(({ coachId: coach, places }) => [coach, places.length])).toEqual([[coachId, 1], [otherCoach, 1]])
  })

  test('is cancelled for one or for all, and its time is free again', () => {
    const { guests, book, rows, send } = club()
    const { classNo } = book(guests.slice(0, 2), { courseId: barbell })
    const cancel = (scopeType: number, userIdList: number[]) =>
      send('POST /ptBusinessSchedule/edit/cancel', { classNo, operatorName, remark: '出差', scopeType, userIdList })
    cancel(1, [guests[0].userId])
    expect(rows(1, 'Schedule')[0].scheduleClassUserList).toHaveLength(1)
    expect(rows(5, 'Schedule').map(({ scheduleClassUserResDTO }) => scheduleClassUserResDTO?.remark)).toEqual(['出差'])
    cancel(0, [])
    expect([rows(1, 'Schedule').length, rows(5, 'Schedule').length]).toEqual([0, 2])
    expect(() => cancel(0, [])).toThrow('该预约已开始或已取消')
    book([guests[2]])
  })
})

describe('a lesson is taken once', () => {
  const confirm = 'POST /ptBusinessClass/edit/scanQrcodeConfirm'

  test('when the member confirms with their own code', () => {
    const { guests, book, rows, sign, send, lessonsLeft } = club()
    const lesson = book([guests[0]])
    sign(lesson.classNo, 1)
    expect(() => sign(lesson.classNo, 1)).toThrow('该课程已签到或已取消')
    sign(lesson.classNo, 2)
    expect(rows(3)).toHaveLength(1)
    const data = { classNo: lesson.classNo, id: lesson.places[0].id, operatorName }
    expect(() => send(confirm, { ...data, code: String(guests[1].userId) })).toThrow('出入场码与上课会员不一致')
    expect(lessonsLeft(guests[0])).toBe(10)
    expect(send(confirm, { ...data, code: String(guests[0].userId) })).toBe(true)
    expect(() => send(confirm, { ...data, code: String(guests[0].userId) })).toThrow('已确认')
    expect(lessonsLeft(guests[0])).toBe(9)
    expect(rows(4)[0].scheduleClassUserList).toMatchObject([{ deductCount: 1, endTerminal: 2, endMethod: 2 }])
  })

  test('when the manager finds that the class was held, for those who had it', () => {
    const { guests, book, rows, sign, send, world, lessonsLeft } = club()
    const lesson = book(guests.slice(0, 2), { courseId: barbell })
    sign(lesson.classNo, 1)
    sign(lesson.classNo, 2)
    expect([rows(3).length, rows(6).length]).toEqual([2, 0])
    world.clock.set('2026-03-19 10:27:00')
    expect([rows(3).length, rows(6).length]).toEqual([0, 2])
    const verdict = (index: number, verifyStatus: number) => {
      const { id, userId } = lesson.places[index]
      const classUserList = [{ id, userId, classNo: lesson.classNo, verifyStatus, verifyExplan: '' }]
      return send('POST /ptBusinessClass/verify', { classNo: lesson.classNo, operatorName, classUserList })
    }
    verdict(0, 2)
    verdict(1, 1)
    expect(() => verdict(0, 2)).toThrow('该课程已核实')
    expect([rows(4).length, rows(5).length, rows(6).length]).toEqual([1, 1, 0])
    expect(guests.slice(0, 2).map(lessonsLeft)).toEqual([9, 10])
  })

  test.each([
    ['frozen, it still pays', (held: Parameters<typeof freeze>[0]) => freeze(held, FreezeSource.RENEW), 9],
    ['expired, too', (held: Parameters<typeof freeze>[0]) => Object.assign(held, { status: 3, finishSource: 1 }), 9],
    ['given up, it does not', (held: Parameters<typeof freeze>[0]) => Object.assign(held, { status: 3, finishSource: 4 }), 10],
    ['bought for a month, it counts no lessons', (held: Parameters<typeof freeze>[0]) => Object.assign(held, { cardTag: 2 }), 10],
  ])('the course has changed since the booking: %s', (_, change, left) => {
    const { guests, book, sign, send, world, lessonsLeft } = club()
    const lesson = book([guests[0]])
    sign(lesson.classNo, 1)
    sign(lesson.classNo, 2)
    change(world.courses[0])
    send(confirm, { classNo: lesson.classNo, id: lesson.places[0].id, operatorName, code: String(guests[0].userId) })
    expect(lessonsLeft(guests[0])).toBe(left)
    expect(lesson.places[0].deductCount).toBe(10 - left)
  })
})

test('a review is answered once', () => {
  const { send } = signedIn()
  const page = (status: number) =>
    send<PageResult<ClassEvaluation>>('GET /ptBusinessEvaluation/search/page', { page: 0, size: 1, status, storeId: 101, sort: 'cue.create_time,desc' })
  const [{ evaluationNo }] = page(2).records
  const answered = page(3).total
  const reply = { evaluationNo, content: '谢谢', commentUserName: '店长', commentUserType: 1, commentUserId: 101 }
  send('POST /ptBusinessEvaluation/edit/comment', reply)
  expect(page(3).total).toBe(answered + 1)
  expect(() => send('POST /ptBusinessEvaluation/edit/comment', reply)).toThrow('已经回复')
})

test('the demo club tells of no more lessons than its members have used', () => {
  const { world } = signedIn()
  const told = new Map<number, number>()
  for (const { places } of world.classes)
    for (const { cardId = 0, deductCount } of places) if (deductCount) told.set(cardId, (told.get(cardId) ?? 0) + 1)
  const tooMany = world.courses.filter(
    ({ cardId, cardTag, totalCount, availableCount }) => cardTag === 1 && (told.get(cardId) ?? 0) > totalCount - availableCount,
  )
  expect(tooMany).toEqual([])
  expect(told.size).toBeGreaterThan(50)
})
