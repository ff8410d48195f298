import { requestGet, type PageQuery, type PageResult } from '@/utils/request'
import type { ValueCycle } from './holdings'

/** One purchase, renewal, upgrade, transfer or cancellation of a card or course; figures as they were then, money in fen. */
export interface BusinessRecord {
  bizId: number
  /** CardBizType or CourseBizType. */
  bizType: number
  /** BizProgressStatus, with bizType 5 RefundProgressStatus: bizStatus in lists, status in the whole record. */
  bizStatus?: number
  status?: number
  /** ProductCategory; only in the whole record. */
  categoryLevel2?: '0101' | '0102'
  userId: number
  spuName: string
  orderNo?: string
  contractNo?: string
  /** OrderStatus. */
  orderStatus?: number
  /** PaymentOrderType and the order's source: by them the order opens. */
  orderType?: number
  sourceType?: number
  orderAmount?: number
  payAmount?: number
  businessTime: string
  createTime?: string
  finishTime?: string
  remark?: string
  /** In lists: what only a transfer or a refund has. mergeBizExtra lays it over the record. */
  transferBizExtra?: Partial<BusinessRecord>
  cancelBizExtra?: Partial<BusinessRecord>

  /** The member, in a transfer the giver; lists of courses have memberName and memberPhone. */
  userName?: string
  name?: string
  phone?: string
  gender?: number
  memberName?: string
  memberPhone?: string
  /** Who receives a transfer. */
  newUserName?: string
  newPhone?: string
  originUserName?: string
  originPhone?: string

  storeName?: string
  useStoreName?: string
  receiverStoreName?: string
  performanceStoreName?: string
  performanceOwnerName?: string
  createUserName?: string
  staffName?: string
  coachName?: string
  newStaffName?: string
  newCoachName?: string

  /** Of cards. */
  imagePath?: string
  cardNo?: string
  newCardNo?: string
  cardKind?: number
  useStoreType?: number
  productMemberCardDetail?: {
    cardKind: number
    cardTagName?: string
    sku: { useStoreType: number; /** 0: no limit. */ validDays: number }
  }

  /** Of courses. */
  courseNames?: string[]
  categoryName?: string
  newCourseName?: string
  productCourseCardDetail?: {
    cardTag: number
    sku: { courseList: { name: string; teachingMethod: number }[] }
  }

  /** CardTag of a card, CourseBillingMode of a course. */
  cardTag?: number
  cardTagName?: string
  originSpuName?: string
  newSpuName?: string

  /** Units of this business, those held before, those left before and after. */
  buyCount?: number
  donateCount?: number
  beforeBuyCount?: number
  beforeDonateCount?: number
  availableBuyCount?: number
  availableDonateCount?: number
  availableCount?: number
  afterAvailableBuyCount?: number
  afterAvailableDonateCount?: number
  afterAvailableCount?: number
  availableDays?: number
  validDays?: number
  /** Use before, as "3节/10节". */
  progress?: string
  transferCount?: number
  transferAmount?: number

  /** ActivationType. */
  activeType?: number
  /** A time, "未激活" or "不限". */
  beforeActiveTime?: string
  beforeExpireTime?: string
  afterActiveTime?: string
  afterExpireTime?: string

  availableValue?: number
  /** In the one or the other. */
  valueCycleList?: ValueCycle[]
  valueCycles?: ValueCycle[]
  originPrice?: number
  salePrice?: number
  manualAmount?: number
  couponAmount?: number
  depositAmount?: number

  refundAmount?: number
  /** Penalty or service fee that the club keeps: serviceAmount in lists. */
  deditAmount?: number
  serviceAmount?: number
  refundReason?: string
  refundTime?: string
  refundWay?: number
  /** RefundType. */
  refundType?: number

  contractStatus?: number
  /** ContractSignType. */
  signType?: number
  contractPdf?: string
}

/** Of one holding (cardId alone), of one member, or the area's list with its filters. */
export interface BusinessRecordQuery extends PageQuery {
  cardId?: number | string
  userId?: number | string
  bizType?: number
  /** Progress; counts only together with bizType. */
  status?: number
  spuName?: string
  storeId?: number | string
  performanceStoreId?: number | string
  performanceOwnerId?: number | string
  businessStartTime?: string
  businessEndTime?: string
}

export interface CourseBusinessRecordQuery extends BusinessRecordQuery {
  coachId?: number | string
  staffId?: number | string
  courseName?: string
  cardKind?: number
  useStoreType?: number
}

const courseRecordPage = (url: string) => (data: CourseBusinessRecordQuery) =>
  requestGet<PageResult<BusinessRecord>>({ url, data })

/** The common twins are for those who come from a member's profile and may lack the area's permission. */
export const businessRecordRequests = {
  getProductCardSignRecordList: (data: BusinessRecordQuery) =>
    requestGet<PageResult<BusinessRecord>>({ url: '/cardBusiness/search/bizPage', data }),
  getCommonProductCardBizPage: (data: BusinessRecordQuery) =>
    requestGet<PageResult<BusinessRecord>>({ url: '/cardBusiness/common/bizPage', data }),
  getBizDetail: (data: { bizId: number | string }) =>
    requestGet<BusinessRecord | null>({ url: '/cardBusiness/search/bizDetail', data }),

  getAllBizPage: courseRecordPage('/ptMember/search/coachCard/allBizPage'),
  getCommonCoachCardAllBizPage: courseRecordPage('/ptMember/common/coachCard/allBizPage'),
  getBuyBizPage: courseRecordPage('/ptMember/search/coachCard/buyBizPage'),
  getRenewBizPage: courseRecordPage('/ptMember/search/coachCard/renewBizPage'),
  getUpgradeBizPage: courseRecordPage('/ptMember/search/coachCard/upgradeBizPage'),
  getTransferBizPage: courseRecordPage('/ptMember/search/coachCard/transferBizPage'),
  getCancelBizPage: courseRecordPage('/ptMember/search/coachCard/cancelBizPage'),
}
