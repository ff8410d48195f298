import type { CourseCategory, CourseProduct, TeachableCourse } from '../../../src/api/business'
import { PaymentSupport } from '../../../src/utils/enumerations/order'
import { CardSaleForm, CourseBillingMode, CourseType, NoYes } from '../../../src/utils/enumerations/product'
import { shelve, type ProductLine } from './products-shelf'
import type { Tools } from '../tools'

const { ORDINARY: ordinary, SPECIAL: special, TRIAL: trial } = CourseType
const { LESSON: byLesson, MONTH: month, SEASON: season, HALF_YEAR: halfYear } = CourseBillingMode
const billingDays: Record<number, number> = { [month]: 30, [season]: 90, [halfYear]: 183 }

export const courseCategories: CourseCategory[] = [
  { id: 1, code: 'PT01', name: '力量训练' },
  { id: 2, code: 'PT02', name: '减脂塑形' },
  { id: 3, code: 'PT03', name: '体态矫正' },
  { id: 4, code: 'PT04', name: '普拉提' },
  { id: 5, code: 'PT05', name: '搏击' },
]

const categoryIcons: Record<number, string> = {
  1: 'barbell',
  2: 'person-simple-run',
  3: 'person-arms-spread',
  4: 'person-simple-tai-chi',
  5: 'boxing-glove',
}

const categoryOf = (id: number) => courseCategories.find((category) => category.id === id)!

const teachable = (
  id: number,
  name: string,
  categoryId: number,
  teachingMethod = 1,
  duration = 60,
  cardTag = byLesson,
): TeachableCourse => ({
  id,
  courseId: id,
  name,
  categoryId,
  categoryName: categoryOf(categoryId).name,
  teachingMethod,
  duration,
  cardTag,
  cardTagName: CourseBillingMode.get(cardTag),
})

export const teachableCourses = [
  teachable(3001, '增肌力量私教', 1),
  teachable(3002, '杠铃基础', 1, 2),
  teachable(3003, '减脂燃脂私教', 2),
  teachable(3004, '臀腿塑形', 2, 1, 75),
  teachable(3005, '闺蜜塑形双人课', 2, 2),
  teachable(3006, '肩颈调理', 3, 1, 45),
  teachable(3007, '产后核心修复', 3),
  teachable(3008, '器械普拉提', 4, 1, 55),
  teachable(3009, '普拉提三人小班', 4, 3, 55),
  teachable(3010, '拳击入门', 5),
  teachable(3011, '包月力量打卡', 1, 1, 60, month),
]

/** Prices are for a lesson when billed by the lesson, else for the whole package. */
interface CourseLine extends ProductLine {
  /** The courses it covers; the first one gives category and seats. */
  courses: number[]
  type?: number
  billing?: number
  /** One lesson free for each so many bought. */
  freeFor?: number
  trialLessons?: number
}

const lines: CourseLine[] = [
  { spuId: 4001, name: '增肌私教课', courses: [3001], originPrice: 380, salePrice: 320, freeFor: 10 },
  { spuId: 4002, name: '减脂私教课', courses: [3003], originPrice: 360, salePrice: 300, freeFor: 10 },
  { spuId: 4003, name: '臀腿塑形课', courses: [3004], originPrice: 420, salePrice: 360 },
  { spuId: 4004, name: '全能私教课', courses: [3001, 3003, 3004, 3006], originPrice: 460, salePrice: 398, freeFor: 12 },
  { spuId: 4005, name: '闺蜜双人塑形课', courses: [3005], type: special, originPrice: 480, salePrice: 420 },
  { spuId: 4006, name: '肩颈调理课', courses: [3006], type: special, originPrice: 320, salePrice: 280 },
  { spuId: 4007, name: '产后核心修复课', courses: [3007, 3006], type: special, originPrice: 520, salePrice: 460, soldIn: [101, 102] },
  { spuId: 4008, name: '器械普拉提课', courses: [3008], originPrice: 450, salePrice: 398, soldIn: [102, 103] },
  { spuId: 4009, name: '普拉提三人小班包季', courses: [3009], billing: season, originPrice: 5980, salePrice: 4880, soldIn: [102, 103] },
  { spuId: 4010, name: '力量打卡包月', courses: [3011], billing: month, originPrice: 2680, salePrice: 1980 },
  { spuId: 4011, name: '全能私教半年包', courses: [3001, 3003, 3004], billing: halfYear, originPrice: 16800, salePrice: 12800 },
  { spuId: 4012, name: '拳击入门课', courses: [3010], originPrice: 360, salePrice: 318, soldIn: [103] },
  { spuId: 4013, name: '力量体验课', courses: [3001], type: trial, trialLessons: 1, originPrice: 199, salePrice: 59 },
  { spuId: 4014, name: '减脂体验课', courses: [3003], type: trial, trialLessons: 2, originPrice: 299, salePrice: 99 },
  { spuId: 4015, name: '普拉提体验课', courses: [3008], type: trial, trialLessons: 1, originPrice: 199, salePrice: 69, soldIn: [102, 103] },
  { spuId: 4017, name: '杠铃双人入门课', courses: [3002], originPrice: 440, salePrice: 380 },
  { spuId: 4016, name: '春季燃脂特训课', courses: [3003], originPrice: 340, salePrice: 260, isWithdrawn: true },
]

function saleRules({ type, billing = byLesson, freeFor, trialLessons = 1 }: CourseLine): Partial<CourseProduct> {
  if (type === trial) {
    const limit = { isBuyCountLimited: NoYes.YES, buyCountLimitCount: 1 }
    return { trialCourse: { includeCount: trialLessons, validDays: 30, ...limit } }
  }
  if (billing === month) return { byMonth: { validDays: billingDays[month] } }
  if (billing !== byLesson) return { bySeasonAndHalf: { validDays: billingDays[billing] } }
  return {
    bySection: {
      minBuyCount: 1,
      isBuyCountLimited: NoYes.NO,
      ...(freeFor
        ? { maxDonateMethod: 2, triggerCount: freeFor, donateCount: 1 }
        : { maxDonateMethod: 1, triggerCount: 0, donateCount: 0 }),
      singleSectionValidDays: 15,
    },
  }
}

/** With its ProductCategory, which the club keeps to itself. */
export type CourseOnSale = CourseProduct & { categoryLevel2: '0102' }

export const makeCourseProducts = (tools: Tools): CourseOnSale[] =>
  lines.map((line, index) => {
    const courses = line.courses.map((id) => teachableCourses.find((course) => course.id === id)!)
    const category = categoryOf(courses[0].categoryId)
    return {
      ...shelve(line, index, tools),
      imagePath: tools.files.cover(categoryIcons[category.id], line.spuId),
      categoryLevel2: '0102',
      categoryId: category.id,
      categoryCode: category.code,
      categoryName: category.name,
      cardType: line.type ?? ordinary,
      cardTag: line.billing ?? byLesson,
      teachingMethod: courses[0].teachingMethod,
      cardSaleForm: courses.length > 1 ? CardSaleForm.ONE_OF_SEVERAL : CardSaleForm.SINGLE,
      courseList: courses.map(({ courseId, name, teachingMethod }) => ({ courseId, name, teachingMethod })),
      paymentSupport: line.type === trial ? [] : [PaymentSupport.DEPOSIT, PaymentSupport.COUPON],
      ...saleRules(line),
    }
  })
