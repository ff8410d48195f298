import type { CoachLeave, CoachProfile, DayWorkTime } from '../../../src/api/business'
import { timeFormat } from '../clock'
import type { PeopleRecords } from '../staff/people'
import type { ProductRecords } from '../business/products'
import type { Tools } from '../tools'
import { makeCoachLeaves } from './coach-leaves'
import { makeCoachProfile } from './coach-profiles'
import { makeCoachTags, type CoachTagRecord } from './coach-tags'

/** A coach as the club keeps one; hours and leave tell the status. */
export interface CoachRecord extends Omit<CoachProfile, 'status'> {
  /** Seven days, or none as long as nobody has set them. */
  workTimeList: DayWorkTime[]
}

export interface CoachRecords {
  coachTags: CoachTagRecord[]
  coaches: CoachRecord[]
  coachesOf: (storeId: number) => CoachRecord[]
  coachLeaves: CoachLeave[]
}

const coachRole = 'Coach'
const male = 1

/** Morning and evening, the same every day. */
const workTimeList = Array.from({ length: 7 }, (_, day) => ({
  weekDay: String(day + 1),
  workTimeList: [
    { startTime: '09:00', endTime: '12:00' },
    { startTime: '14:00', endTime: '21:00' },
  ],
}))

/** Has just begun to teach. */
const newcomer = 1006
/** Gives early classes on three days a week. */
const earlyRiser = 1015

const earlyWeek = workTimeList.map(({ weekDay, workTimeList: hours }) => ({
  weekDay,
  workTimeList: ['1', '3', '5'].includes(weekDay) ? [{ startTime: '07:00', endTime: '08:30' }, ...hours] : hours,
}))

/** The coaches with their stores, courses and hours. */
export function makeCoaches(tools: Tools, people: PeopleRecords, products: ProductRecords): CoachRecords {
  const { clock, random } = tools
  const coachTags = makeCoachTags(clock)
  const tags = coachTags.map(({ id, name, category }) => ({ id, name, category }))
  const staff = people.staff.filter((member) => people.rolesOf(member).some(({ code }) => code === coachRole))
  const coaches = staff.map((member, index): CoachRecord => {
    const stores = people.storesOf(member).map(({ id, name, address }) => ({ id, name, address }))
    const updated = clock.now().subtract(index + 1, 'day')
    return {
      id: 600 + index,
      staffId: member.id,
      name: member.name,
      phone: member.phone,
      avatar: member.avatar,
      sex: member.sex,
      storeList: stores,
      workStoreList: stores.map(({ name }) => ({ storeName: name })),
      storeName: stores.map(({ name }) => name).join('、'),
      experienceYear: random.whole(1, 12),
      classCount: random.whole(80, 2400),
      tagList: [random.pick(tags.slice(0, 2)), random.pick(tags.slice(2, 5)), random.pick(tags.slice(5, 7))],
      // Men and women share most courses; recovery after birth and Pilates are taught by women.
      courseList: products.teachableCourses.filter(({ id }) => member.sex !== male || ![3007, 3008, 3009].includes(id)),
      weekMaxClassCount: 40,
      workTimeType: member.id === earlyRiser ? 2 : 1,
      workTimeList: member.id === newcomer ? [] : member.id === earlyRiser ? earlyWeek : workTimeList,
      sort: 2,
      ...(member.id === newcomer ? { classCount: 0 } : makeCoachProfile(tools.files, index)),
      createTime: member.createTime,
      updateTime: updated.format(timeFormat),
    }
  })
  const teachesIn = ({ storeList }: CoachRecord, storeId: number) => storeList?.some(({ id }) => id === storeId)
  const worksIn = ({ staffId }: CoachRecord, storeId: number) => people.staffOfStore(storeId).some(({ id }) => id === staffId)
  return {
    coachTags,
    coaches,
    coachesOf: (storeId) => coaches.filter((coach) => teachesIn(coach, storeId) || worksIn(coach, storeId)),
    coachLeaves: makeCoachLeaves(tools),
  }
}
