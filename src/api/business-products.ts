/** Fields that the products of both categories have. */
interface Product {
  spuId: number
  spuName: string
  /** The same as spuId and spuName. */
  id: number
  name: string
  /** The first one is what is sold. */
  skuList: { skuId: number; skuName: string }[]
  skuId: number
  skuName: string
  /** SaleStoreType: 1 one store, 2 all stores, 3 the stores of saleStoreIds. */
  saleStoreType: number
  saleStoreIds: number[]
  /** ShelfStatus: 1 on sale, 2 withdrawn. */
  saleStatus: number
  imagePath?: string
  /** List and sale price in fen. */
  originPrice: number
  salePrice: number
  createTime: string
}

/** A membership card on sale. */
export interface CardProduct extends Product {
  /** ProductCategory. */
  categoryLevel2: '0101'
  /** CardKind: 1 counts visits, 2 counts days. */
  cardKind: number
  /** CardType: 1 main, 2 attraction, 3 trial. */
  cardType: number
  cardTag?: number
  cardTagName?: string
  /** UseStoreType: 1 all stores, 2 one store. */
  useStoreType: number
  /** Times or days that the prices cover. */
  useCount: number
  /** Times or days given free with them. */
  donateCount: number
  /** Validity of a count card; none or 0: no limit. */
  validDays?: number
  saleBeginTime?: string
  saleEndTime?: string
  /** ShelfStatus in the member app; with memberSaleStatusAuto 1 it follows saleStatus. */
  memberSaleStatus: number
  memberSaleStatusAuto: number
  /** 1: the trial courses of donateTrialCourseProductIds may be given with it. */
  donateTrialCourse: number
  donateTrialCourseProductIds: number[]
  description?: string
  /** Rich text. */
  content?: string
  remark?: string
}

/** How a course billed by the lesson is sold. */
export interface LessonSale {
  minBuyCount: number
  /** 2: at most buyCountLimitCount lessons. */
  isBuyCountLimited: number
  buyCountLimitCount?: number
  /** 1: up to donateCount free from triggerCount lessons on; 2: donateCount free for each triggerCount lessons. */
  maxDonateMethod: number
  triggerCount: number
  donateCount: number
  /** Days of validity for each lesson; 0: no limit. */
  singleSectionValidDays: number
}

/** A personal-training course on sale. */
export interface CourseProduct extends Product {
  /** ProductCategory. */
  categoryLevel2: '0102'
  categoryId: number
  categoryCode: string
  categoryName: string
  /** CourseType: 1 ordinary, 2 special, 3 trial. */
  cardType: number
  /** CourseBillingMode: 1 by the lesson, 2 a month, 3 a season, 4 half a year. */
  cardTag: number
  /** TeachingMethod: the number of members in a class. */
  teachingMethod: number
  /** CardSaleForm: 1 sold by itself, 2 one of several. */
  cardSaleForm: number
  courseList: { courseId: number; name: string; teachingMethod: number }[]
  /** What may be deducted from the price: 1 deposit, 2 coupon. */
  paymentSupport: number[]
  /** With cardTag 1. */
  bySection?: LessonSale
  /** With cardTag 2. */
  byMonth?: { validDays: number }
  /** With cardTag 3 and 4. */
  bySeasonAndHalf?: { validDays: number }
  /** With cardType 3. */
  trialCourse?: { includeCount: number; validDays: number; isBuyCountLimited: number; buyCountLimitCount?: number }
}

export interface CardTag {
  id: number
  name: string
}

export interface CourseCategory {
  id: number
  code: string
  name: string
}

/** A personal-training course that coaches teach; products cover one or several. */
export interface TeachableCourse {
  id: number
  courseId: number
  name: string
  categoryId: number
  categoryName: string
  teachingMethod: number
  /** Minutes. */
  duration: number
  cardTag: number
  cardTagName?: string
}
