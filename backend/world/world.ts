import { Clock } from './clock'
import { passClassTime, type ClassRecords } from './class/classes'
import { makeClasses } from './class/classes-demo'
import { passCoachLeaves } from './class/coach-leaves'
import { makeCoaches, type CoachRecords } from './class/coaches'
import { makeStudentCases, type StudentCaseRecords } from './class/student-cases'
import { makeDevices, type DeviceRecords } from './device/devices'
import { StoredFiles } from './files'
import type { HoldingRecords } from './business/holdings'
import { makeMembers, passMemberTime, type MemberRecords } from './member/members'
import type { EsignRecords } from './finance/esign'
import type { MoneyRecords } from './finance/money'
import { makePeople, type PeopleRecords } from './staff/people'
import { makeProducts, type ProductRecords } from './business/products'
import { Random } from './random'
import { passCouponTime } from './marketing/member-coupons'
import { makeCollege, type CollegeRecords } from './training/college'
import { makeTraining, type TrainingRecords } from './training/training'
import { passOrderTime } from './order/orders'
import type { SaleRecords } from './order/sales'
import type { Tools } from './tools'

export interface WorldOptions {
  /** Where the club's clock stands still ("2026-03-18 10:26:00"); without it the machine's time counts. */
  now?: string
  /** How many people the club knows. */
  members?: number
  /** Scheme and host under which stored files are reached. */
  host?: string
}

/** Every record of the club, once. What one request writes, every other reads. */
export interface World
  extends Tools,
  PeopleRecords,
  ProductRecords,
  CoachRecords,
  ClassRecords,
  StudentCaseRecords,
  MoneyRecords,
  EsignRecords,
  MemberRecords,
  HoldingRecords,
  SaleRecords,
  TrainingRecords,
  CollegeRecords,
  DeviceRecords {
  /** Lets everything happen that was due since the last request. */
  passTime: () => void
}

/** The demo club, made afresh. Each step refers only to earlier ones. */
export function createWorld({ now, host = 'http://localhost', members: count = 600 }: WorldOptions = {}): World {
  const tools = { clock: new Clock(now), random: new Random(), files: new StoredFiles(host) }
  const people = makePeople(tools)
  const products = makeProducts(tools)
  const coaches = makeCoaches(tools, people, products)
  const members = makeMembers(tools, people, products, count)
  const classes = makeClasses(tools, { ...people, ...coaches, ...members })
  const world: World = {
    ...tools,
    ...people,
    ...products,
    ...coaches,
    ...members,
    ...classes,
    ...makeStudentCases(tools, members.members),
    ...makeTraining(tools, { ...people, ...coaches, ...members, ...classes }),
    ...makeCollege(tools, people.videos),
    ...makeDevices(tools, people.stores),
    passTime() {
      const now = tools.clock.time()
      passMemberTime(world, now)
      passOrderTime(world, now)
      passCouponTime(world.coupons, now)
      passClassTime(world, now)
      passCoachLeaves(world, tools.clock.day())
    },
  }
  return world
}
