import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'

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
  /** SaleStoreType; some: those of saleStoreIds. */
  saleStoreType: number
  saleStoreIds: number[]
  /** ShelfStatus. */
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
  /** CardKind. */
  cardKind: number
  /** CardType. */
  cardType: number
  cardTag?: number
  cardTagName?: string
  /** UseStoreType. */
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
  categoryId: number
  categoryCode: string
  categoryName: string
  /** CourseType. */
  cardType: number
  /** CourseBillingMode. */
  cardTag: number
  /** TeachingMethod: the number of members in a class. */
  teachingMethod: number
  /** CardSaleForm. */
  cardSaleForm: number
  /** On some products only `courseName` names them. */
  courseList: { courseId: number; name: string; courseName?: string; teachingMethod: number }[]
  /** What may be deducted from the price: PaymentSupport. */
  paymentSupport: number[]
  /** With cardTag 1. */
  bySection?: LessonSale
  /** With cardTag 2. */
  byMonth?: { validDays: number }
  /** With cardTag 3 and 4. */
  bySeasonAndHalf?: { validDays: number }
  /** With cardType 3. */
  trialCourse?: {
    includeCount: number
    validDays: number
    /** The same, on older products. */
    valiDays?: number
    isBuyCountLimited: number
    buyCountLimitCount?: number
  }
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
  /** Read when name is missing. */
  courseName?: string
  categoryId: number
  categoryName: string
  teachingMethod: number
  /** Minutes. */
  duration: number
  /** CourseBillingMode, in courseDuration when this is missing; the name is read when neither gives one. */
  cardTag?: number
  courseDuration?: number
  cardTagName?: string
}

interface ProductQuery extends PageQuery {
  name?: string
  cardType?: number
  cardTag?: number
  saleStatus?: number
  saleStoreId?: number | string
  saleStoreType?: number
  spuIds?: number[]
  excludeCardTypes?: number[]
}

export interface CardProductQuery extends ProductQuery {
  useStoreType?: number
  cardKind?: number
  memberSaleStatus?: number
}

export interface CourseProductQuery extends ProductQuery {
  storeId?: number | string
  categoryId?: number
  categoryCode?: string
  teachingMethod?: number
  cardSaleForm?: number
  /** 1: withdrawn products too. */
  includeOffShelf?: 1
}

export interface TrialCourseQuery {
  /** CourseType. */
  cardType: number
  includeOffShelf?: 1
  courseIds?: (number | string)[]
  storeId?: number | string
}

type ProductId = { spuId: number | string }

/** The common twins are for pickers and for those who may lack the area's permission. */
export const productRequests = {
  productPage: (data: CardProductQuery) => requestGet<PageResult<CardProduct>>({ url: '/card/search/page', data }),
  commonProductPage: (data: CardProductQuery) =>
    requestGet<PageResult<CardProduct>>({ url: '/card/common/page', data }),
  getCommonCardList: (data: { cardType?: number } = {}) =>
    requestPost<CardProduct[] | PageResult<CardProduct>>({ url: '/card/common/list', data }),
  productDetail: (data: ProductId) => requestGet<CardProduct | null>({ url: '/card/search/detail', data }),
  commonProductDetail: (data: ProductId) => requestGet<CardProduct | null>({ url: '/card/common/detail', data }),
  getProductCardTagList: () => requestGet<CardTag[]>({ url: '/card/search/productCardTag/list' }),
  commonGetProductCardTagList: () => requestGet<CardTag[]>({ url: '/card/common/productCardTag/list' }),

  commonGetProductCourseCardPage: (data: CourseProductQuery) =>
    requestGet<PageResult<CourseProduct>>({ url: '/ptBusinessCourseCard/common/page', data }),
  getProductCourseListAll: (data: TrialCourseQuery) =>
    requestGet<CourseProduct[] | PageResult<CourseProduct>>({ url: '/ptBusinessCourse/common/productCourseListAll', data }),
  commonGetProductCourseCardDetail: (data: ProductId) =>
    requestGet<CourseProduct | null>({ url: '/ptBusinessCourseCard/common/productCourseCard/detail', data }),
  commonGetProductCourseCategoryAllList: () =>
    requestGet<CourseCategory[]>({ url: '/ptBusinessCourseCard/common/categoryList' }),
  getCourseCategoryAllList: () => requestGet<CourseCategory[]>({ url: '/common/productCourseCategoryListAll' }),
  getPrivateCourseListAll: (data?: { useStoreId?: number | string }) =>
    requestGet<Pick<TeachableCourse, 'id' | 'courseId' | 'name' | 'courseName'>[]>({ url: '/ptBusinessCourse/common/courseListAll', data }),
}
