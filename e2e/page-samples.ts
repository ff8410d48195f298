import { incomesOf } from '../backend/finance/flows'
import type { World } from '../backend/world/world'
import type { PageParameters } from '../src/page-parameters'

/** Stands for a record that the demo club doesn't keep: the page then says that it doesn't exist. */
const unknown = 1

/** What the tests open each page with: records that the manager of the first store may see. */
export function pageSamples(world: World): PageParameters {
  const [{ id: storeId, name: storeName }] = world.stores
  const card = world.cards.find(({ buyStoreId }) => buyStoreId === storeId)
  const course = world.courses.find(({ buyStoreId }) => buyStoreId === storeId)
  const userId = card?.userId ?? unknown
  const member = { id: userId, memberType: 1 } as const
  const order = world.orders.find(({ contract }) => contract)
  const orderNo = order?.orderNo ?? unknown
  const toApprove = world.orders.find(({ contract }) => contract?.approval && !contract.approval.result)
  const deposit = world.orders.find((order) => order.orderType === 1 && order.balanceAfter !== undefined && order.receiverStoreId === storeId)
  const trialCards = new Set(world.cards.filter(({ cardType }) => cardType === 3).map(({ cardId }) => cardId))
  const trial = world.entries.find(({ cardId, inOutType }) => inOutType === 1 && trialCards.has(cardId))
  const redeemed = world.orders.find(({ voucher }) => voucher)
  const classNo = world.classes[0]?.classNo ?? unknown
  const coachId = world.coaches[0].staffId
  const measured = world.bodyScans.find((scan) => scan.userId)!
  const [light] = world.lights

  return {
    'pages/login/index': {},
    'pages/announcement/detail': { id: world.announcements[0].id },
    'pages/agreement/private': { showAgree: 1 },
    'pages/agreement/user': { showAgree: 1 },

    'pages/member/edit': { id: userId, type: 2 },
    'pages/member/details': member,
    'pages/member/view-member-details': member,
    'pages/member/batch-operation': { listType: 'card' },
    'pages/member/write-follow-up': { ...member, name: '张 100%&x=1', staffId: '', coachId: '' },
    'pages/member/follow-record-details': { id: world.followUps[0]?.id ?? unknown },
    'pages/member/gift-card-course': { type: 1, memberType: 1, userId },
    'pages/member/card-course-list': { listType: 1, userId },
    'pages/member/experience-details': { id: trial?.requestNo ?? unknown, type: 1 },
    'pages/member/gift-coupon': { userId, memberType: 1 },
    'pages/member/coupon-list': { userId },
    'pages/member/member-appear-records': {},
    'pages/member/member-appear-detail': { info: JSON.stringify({ ...world.entries[0], name: '张 100%&x=1' }) },
    'pages/member/appear-add': { userId },
    'pages/member/member-leave-record': { userId },
    'pages/member/member-leave-detail': { id: world.leaves[0]?.id ?? unknown },
    'pages/member/face-capture': { userId },
    'pages/performance/assignment-detail': { ...member, tabCode: 11 },
    'pages/performance/assignment-batch': { listType: 'card', tabCode: 11 },

    'pages/business/batch-operation': { type: 1, requestParams: JSON.stringify({ storeIds: [storeId], tabCode: 0 }) },
    'pages/business/card-detail': { id: card?.id ?? unknown },
    'pages/business/course-detail': { id: course?.id ?? unknown, type: 'businessDetail' },
    'pages/business/sign-contract': { type: 1 },
    'pages/business/sign-contract-detail': { id: order?.business?.bizId ?? unknown, type: 1 },
    'pages/business/donate-record': {},
    'pages/business/donate-record-detail': { id: world.gifts[0]?.id ?? unknown, cardCategory: '0101' },
    'pages/business/product-details': { spuId: card?.spuId ?? unknown, isView: true },
    'pages/business/order/order-page': { orderType: 'buy-card', userId },
    'pages/business/class-entry-exit-details': { classNo },
    'pages/business/member-reviews-detail': { id: world.evaluations[0]?.evaluationNo ?? unknown, type: 2 },
    'pages/business/reservation-details': { id: classNo },
    'pages/business/reservation-edit': { mode: 'edit', classNo },
    'pages/business/deposit-receive-record': {},
    'pages/business/deposit-exchange-record': {},
    'pages/business/deposit-refund-record': {},
    'pages/business/deposit-record-detail': { orderNo: deposit?.orderNo ?? unknown, type: 'receive' },

    'pages/business/survey-health/list': {},
    'pages/business/survey-health/edit': { id: world.surveys[0].id, isEdit: 1 },
    'pages/business/training-goal/list': {},
    'pages/business/training-goal/edit': { id: world.goals[0].id },
    'pages/business/training-plan/list': {},
    'pages/business/training-plan/edit': { id: world.plans[world.plans.length - 1].id },
    'pages/business/training-plan/share': { id: world.plans[0].id },
    'pages/business/training-review/edit': { planId: world.plans[world.plans.length - 1].id },
    'pages/business/training-review/share': { id: world.reviews[0].id },
    'pages/business/plan-template/edit': { id: world.planTemplates[0].id },
    'pages/business/lesson-preparation/edit': { classNo },
    'pages/business/lesson-preparation/share': { id: world.preparations[0].id },

    'pages/workbench/finance-management/pay-order': {},
    'pages/workbench/finance-management/order-detail': { id: orderNo, tabType: 0 },
    'pages/workbench/finance-management/flow-detail': { type: 0, id: incomesOf(world)[0]?.financeNo ?? unknown },
    'pages/workbench/business-approval/approval-detail': { type: 0, dataType: 1, contractNo: toApprove?.contract?.contractNo },
    'pages/workbench/contract/detail': { orderNo },
    'pages/workbench/contract/preview': { imgs: JSON.stringify([world.members.find(({ photo }) => photo)?.photo]) },
    'pages/workbench/write-off/detail': { id: redeemed?.voucher?.id ?? unknown },

    'pages/tenant/staff-entry-records': { personType: 1 },
    'pages/tenant/external-staff-detail': { staffId: world.externalStaff[0].id },
    'pages/tenant/account-detail': { staffId: coachId },
    'pages/tenant/role-detail': { roleId: world.roles[0].id },
    'pages/workbench/tenant/brand/department': {},
    'pages/workbench/tenant/store/department': {},
    'pages/workbench/tenant/store/current-department': { id: storeId, name: storeName },
    'pages/workbench/tenant/store/edit': {},
    'pages/workbench/tenant/store/detail': { id: storeId },

    'pages/workbench/tenant/coach/detail': { id: coachId },
    'pages/workbench/tenant/coach/video-detail': { id: coachId },
    'pages/workbench/tenant/coach/student-case-detail': { caseNo: world.studentCases[0].caseNo },
    'pages/workbench/tenant/coach/leave-record': {},
    'pages/workbench/tenant/coach/batch-operation': { status: 1 },
    'pages/workbench/tenant/coach/schedule-edit': { cacheKey: 'none' },
    'pages/workbench/tenant/coach/course-batch-set': { cacheKey: 'none' },

    'pages/workbench/iot/body-measure/list': { mode: 'member' },
    'pages/workbench/iot/body-measure/detail': { userId: measured.userId ?? unknown, id: measured.id, createTime: measured.createTime },
    'pages/workbench/iot/control-detail': { name: light.name, deviceTypeId: '5', switchId: light.switchId, control: true },

    'pages/workbench/operation/coupon/coupon-edit': { id: world.couponTemplates[0].id },
    'pages/workbench/operation/invite-activity/invite-activity-edit': { id: world.inviteActivities[0].id, isView: 1 },
    'pages/workbench/college/details': { id: world.collegeContents[0].id },
    'pages/report/detail': { key: 'verify', name: '团购核销统计' },
  }
}
