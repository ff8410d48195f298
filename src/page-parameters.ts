import type { MemberKind, OrderType } from '@/utils/enumerations'
import type { Id } from '@/utils/same-id'

/**
 * What each page takes in its address; a page that isn't listed takes nothing. openPage checks the opener against it,
 * usePageParameters gives the page its values. Everybody hands over plain values: no page and no opener encodes any.
 */
export interface PageParameters {
  /** The address opened after signing in. */
  'pages/login/index': { backUrl?: string }
  'pages/announcement/detail': { id: Id }
  /** With showAgree the reader may accept, which the opener hears on the channel that openPage gives. */
  'pages/agreement/private': { showAgree?: 1 }
  'pages/agreement/user': { showAgree?: 1 }

  'pages/member/edit': { id: Id; type: 1 | 2 | 3 } | { id: Id; memberType: MemberKind } | undefined
  'pages/member/details': { id: Id; memberType?: MemberKind }
  'pages/member/view-member-details': { id: Id; memberType?: MemberKind }
  'pages/member/batch-operation': { listType: MemberListType }
  /** A follower that the member lacks is an empty text. */
  'pages/member/write-follow-up': { id: Id; memberType: MemberKind; name: string; staffId: Id; coachId: Id }
  'pages/member/follow-record-details': { id: Id }
  'pages/member/gift-card-course': { type: CardOrCourse; memberType?: MemberKind; userId?: Id; name?: string }
  'pages/member/card-course-list': { listType?: CardOrCourse; userId?: Id }
  'pages/member/experience-details': { id: Id; type?: CardOrCourse }
  'pages/member/gift-coupon': { userId: Id; memberType?: MemberKind }
  'pages/member/coupon-list': { userId: Id }
  'pages/member/member-appear-records': { userId?: Id }
  /** The record as JSON. */
  'pages/member/member-appear-detail': { info: string }
  'pages/member/appear-add': { userId?: Id }
  'pages/member/member-leave-record': { userId?: Id }
  'pages/member/member-leave-detail': { id: Id }
  'pages/member/face-capture': { userId: Id; memberType?: MemberKind }
  'pages/performance/assignment-detail': { id: Id; memberType: MemberKind; tabCode: number }
  'pages/performance/assignment-batch': { listType: MemberListType; tabCode: number }

  /** requestParams: the list's request without its page, as JSON. */
  'pages/business/batch-operation': { type: CardOrCourse; requestParams?: string } | { mode: 'delay' }
  /** id: the held card; in course-detail the held course. */
  'pages/business/card-detail': { id: Id; source?: 'member-detail' }
  'pages/business/course-detail': { id: Id; type: 'businessDetail' } | { id: Id; source: 'member-detail' }
  'pages/business/sign-contract': { type: CardOrCourse }
  'pages/business/sign-contract-detail': { id: Id; type?: CardOrCourse }
  'pages/business/donate-record': { userId?: Id }
  /** A card or a course. */
  'pages/business/donate-record-detail': { id: Id; cardCategory?: '0101' | '0102' }
  'pages/business/product-details': { spuId: Id; isView: true }
  'pages/business/order/order-page': { orderType?: OrderType; userId?: Id; cardId?: Id }
  /** Addresses from the back end may call the number id. */
  'pages/business/class-entry-exit-details': { classNo: Id } | { id: Id }
  'pages/business/member-reviews-detail': { id: Id; type: 2 | 3 }
  /** id: the class's number. */
  'pages/business/reservation-details': { id: Id }
  'pages/business/reservation-edit':
    | { mode: 'add'; memberId?: Id; storeId?: Id }
    | { mode: 'edit' | 'cancel' | 'add-member'; classNo: Id }
  /** id: the member's userId. */
  'pages/business/deposit-receive-record': { id?: Id }
  'pages/business/deposit-exchange-record': { id?: Id }
  'pages/business/deposit-refund-record': { id?: Id }
  'pages/business/deposit-record-detail': { orderNo: Id; type: 'receive' | 'exchange' | 'refund' }

  'pages/business/survey-health/list': { userId?: Id }
  'pages/business/survey-health/edit': { userId: Id } | { id: Id; isEdit?: 0 | 1 }
  'pages/business/training-goal/list': { userId?: Id }
  'pages/business/training-goal/edit': { userId?: Id } | { id: Id; isView?: 1 }
  'pages/business/training-plan/list': { userId?: Id }
  'pages/business/training-plan/edit': { userId?: Id } | { id: Id; isView?: 1 }
  'pages/business/training-plan/share': { id: Id }
  'pages/business/training-review/edit': { planId: Id; userId?: Id } | { id: Id; isView?: 1 }
  'pages/business/training-review/share': { id: Id }
  'pages/business/plan-template/edit': { id: Id; isView?: 1 } | undefined
  'pages/business/lesson-preparation/edit': { classNo: Id } | { id: Id; classNo?: Id }
  'pages/business/lesson-preparation/share': { id: Id }

  'pages/workbench/finance-management/pay-order': { tabCode?: OrderTab }
  /** The order's number; under tab 2 the refund's. */
  'pages/workbench/finance-management/order-detail': { id: Id; tabType: OrderTab }
  /** type: income or expense. */
  'pages/workbench/finance-management/flow-detail': { type: 0 | 1; id: Id }
  /** type: the list's tab; dataType: contract or refund. */
  'pages/workbench/business-approval/approval-detail': {
    type: 0 | 1 | 2
    dataType?: 1 | 2
    taskId?: Id
    processInstanceId?: Id
    contractNo?: Id
    refundNo?: Id
  }
  'pages/workbench/contract/detail': { contractId: Id; isEdit?: boolean } | { orderNo: Id; isEdit?: false }
  /** A list of addresses as JSON. */
  'pages/workbench/contract/preview': { imgs: string }
  'pages/workbench/write-off/detail': { id: Id }

  /** Staff, or people from outside. */
  'pages/tenant/staff-entry-records': { personType?: 1 | 2 }
  'pages/tenant/external-staff-detail': { staffId: Id }
  'pages/tenant/account-detail': { staffId: Id }
  'pages/tenant/role-detail': { roleId: Id; count?: number; createUserName?: string; createTime?: string }
  'pages/workbench/tenant/brand/department': Department
  'pages/workbench/tenant/store/department': Department
  /** id and name: the store's. */
  'pages/workbench/tenant/store/current-department': Department & { id: Id; name: string }
  'pages/workbench/tenant/store/edit': { storeName?: string }
  'pages/workbench/tenant/store/detail': { id: Id; name?: string }

  /** id: the coach's staffId, also in video-detail. */
  'pages/workbench/tenant/coach/detail': { id: Id; isView?: boolean }
  'pages/workbench/tenant/coach/video-detail': { id: Id; isView?: boolean }
  'pages/workbench/tenant/coach/student-case-detail': { caseNo: Id }
  'pages/workbench/tenant/coach/leave-record': { coachId?: Id; status?: number }
  'pages/workbench/tenant/coach/batch-operation': { status?: 1 | 2 | 3; mode?: 'schedule' }
  /** Where in device storage the coaches lie. */
  'pages/workbench/tenant/coach/schedule-edit': { cacheKey: string }
  'pages/workbench/tenant/coach/course-batch-set': { cacheKey: string }

  'pages/workbench/iot/body-measure/list': { mode?: 'member' | 'coach'; userId?: Id }
  'pages/workbench/iot/body-measure/detail': ({ mode?: 'member'; userId: Id } | { mode: 'coach'; staffId: Id }) & {
    id?: Id
    scanId?: Id
    createTime?: string
    source?: 'member-detail'
  }
  /** A switch of the store, or a device's own panel. */
  'pages/workbench/iot/control-detail':
    | { name: string; deviceTypeId: '5'; switchId: Id; control: boolean }
    | { name: string; deviceTypeId: Id; id: Id; deviceSn: string; deviceModelId: Id }

  'pages/workbench/operation/coupon/coupon-edit': { id: Id; isView?: boolean } | undefined
  'pages/workbench/operation/invite-activity/invite-activity-edit': { id: Id; isView?: 1 | boolean } | undefined
  'pages/workbench/college/details': { id: Id }
  'pages/report/detail': { key: string; name: string }
}

type MemberListType = 'lead' | 'card' | 'course'
/** 1 card, 2 course. */
type CardOrCourse = 1 | 2
/** OrderDetailTab. */
type OrderTab = 0 | 1 | 2 | 3 | 4 | 5
/** None: the topmost one. parentIds and orgName are lists in one text. */
type Department = { level?: number; orgId?: Id; orgName?: string; parentIds?: string }
