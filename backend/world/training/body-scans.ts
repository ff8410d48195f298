import type { BodyMeasureRecord } from '../../../src/api/training/body-measure'
import type { CoachRecords } from '../class/coaches'
import { addDays, addMinutes } from '../clock'
import { isLead, type Person } from '../member/members'
import { Random } from '../random'
import type { Tools } from '../tools'

type Measured = Pick<Person, 'userId' | 'gender'> | { staffId: number; gender: number; age: number }

/** Somebody on a scale. Who it was is read from the person, and what it measured from these few values. */
export interface BodyScan {
  id: string
  scanId: string
  userId?: number
  staffId?: number
  /** Of coaches; members have a birthday. */
  age?: number
  gender: number
  createTime: string
  deviceName: string
  status: number
  height: number
  bmi: number
}

export interface BodyScanRecords {
  /** Oldest first. */
  bodyScans: BodyScan[]
}

const underWay = 1
const finished = 2
const failed = 3
const male = 1
const tenth = (value: number) => Math.round(value * 10) / 10
/** Arms, trunk and legs: their shares of the whole. */
const segments = [0.06, 0.06, 0.48, 0.2, 0.2]
const perSegment = (mass: number) => JSON.stringify(segments.map((share) => tenth(mass * share)))

/** Masses add up: weight is fat and the rest; the rest is salt and muscle; muscle is protein and water. */
export function readingsOf({ gender, height, bmi, status }: BodyScan): BodyMeasureRecord {
  if (status !== finished) return { height: undefined, bmi: undefined }
  const square = (height / 100) ** 2
  const weight = tenth(bmi * square)
  const lean = gender === male ? 0.83 : 0.74
  const fat = tenth(weight * (1 - lean + (bmi - 22) * 0.012))
  const ffb = tenth(weight - fat)
  const isSalt = tenth(ffb * 0.06)
  const muscle = tenth(ffb - isSalt)
  const tbw = tenth(muscle * 0.78)
  const [bottom, top] = [18.5 * square, 23.9 * square]
  const range = <Name extends string>(name: Name, share: number) =>
    ({ [`${name}RangeBottom`]: tenth(bottom * share), [`${name}RangeTop`]: tenth(top * share) }) as Record<
      `${Name}Range${'Bottom' | 'Top'}`,
      number
    >
  return {
    ...{ height, weight, fat, ffb, isSalt, muscle, tbw, pr: tenth(muscle - tbw) },
    ...{ bmi: tenth(weight / square), bmr: Math.round(370 + 21.6 * ffb), metabolicAge: Math.round(bmi * 1.8 - 10), whr: tenth(0.7 + fat / 150) },
    ...{ ...range('wt', 1), ...range('fat', 1 - lean), ...range('ffb', lean), ...range('is', lean * 0.06) },
    ...{ ...range('muscle', lean * 0.94), ...range('pr', lean * 0.2), ...range('tbw', lean * 0.74) },
    ...{ bmiRangeBottom: 18.5, bmiRangeTop: 23.9 },
    ...{ jrjh: perSegment(muscle), jrjhBottom: perSegment(bottom * lean * 0.94), jrjhTop: perSegment(top * lean * 0.94) },
    ...{ jdzf: perSegment(fat), jdzfBottom: perSegment(bottom * (1 - lean)), jdzfTop: perSegment(top * (1 - lean)) },
    dietaryAdvice: bmi > 24 ? '控制总热量，每餐先吃蔬菜和蛋白质，晚餐减少主食。' : '三餐规律，训练后一小时内补充蛋白质。',
    cardioTrainingIntensity: bmi > 24 ? 2 : 1,
    cardioTrainingIntensityDesc: bmi > 24 ? '每周三次，每次四十分钟快走或椭圆机' : '每周两次，每次三十分钟慢跑',
    strengthTrainingIntensity: bmi > 28 ? 1 : 2,
    strengthTrainingIntensityDesc: '每周两次全身力量训练',
  }
}

/** What the last scan that went through has measured; the scans are one person's. */
export const lastReadings = (scans: BodyScan[]): BodyMeasureRecord | undefined =>
  [...scans]
    .reverse()
    .map(readingsOf)
    .find(({ weight }) => weight !== undefined)

/** Half of the members and every coach step on the scale now and then. */
export function makeBodyScans({ clock }: Tools, { members }: { members: Person[] }, { coaches }: CoachRecords): BodyScanRecords {
  // Chance of its own: the rest of the club stays as it is.
  const random = new Random(12)
  const scansOf = (who: Measured) => {
    const height = random.whole(155, 175) + (who.gender === male ? 12 : 0)
    const bmi = random.whole(185, 300) / 10
    return Array.from({ length: random.whole(1, 12) }, (_, index) => ({
      ...who,
      createTime: addMinutes(`${addDays(clock.day(), -1 - index * random.whole(12, 20))} 10:00:00`, random.whole(0, 600)),
      deviceName: random.pick(['体测仪 A1', '体测仪 B2']),
      status: random.chance(0.03) ? random.pick([underWay, failed]) : finished,
      height,
      bmi: bmi + index * 0.15,
    }))
  }
  const scans = [
    ...members.filter((person) => !isLead(person) && person.userId % 2).flatMap(({ userId, gender }) => scansOf({ userId, gender })),
    ...coaches.flatMap(({ staffId, sex = male }) => scansOf({ staffId: staffId!, gender: sex, age: 24 + (staffId! % 13) })),
  ].sort((a, b) => a.createTime.localeCompare(b.createTime))
  const numbered = scans.map((scan, index) => ({ id: String(index + 1), scanId: `TC${240000 + index}`, ...scan }))
  return { bodyScans: numbered }
}
