import { createLookup } from '../lookup'

export const ReserveMethod = [
  { id: 1, name: '教练代约' },
  { id: 2, name: '微信小程序预约' },
]

export const BookingTerminal = [
  { id: 1, name: '会员端' },
  { id: 2, name: '教练端' },
  { id: 3, name: '一体机' },
]

export const ClassStatus = createLookup([
  { id: 1, name: '待上课' },
  { id: 2, name: '上课中' },
  { id: 3, name: '教练下课' },
  { id: 4, name: '上课完成' },
  { id: 5, name: '已取消' },
])

/** `operationType` of what was done with a class. */
export const ClassOperationType = [
  { id: 1, name: '预约私教' },
  { id: 2, name: '修改预约' },
  { id: 3, name: '取消预约' },
  { id: 4, name: '上课签到' },
  { id: 5, name: '下课签退' },
  { id: 6, name: '教练代确认' },
  { id: 7, name: '会员端自行确认' },
  { id: 8, name: '会员未确定' },
  { id: 9, name: '核实' },
]

/** Who did it: the record's `reserveMethod`. */
export const OperatorType = [
  { id: 1, name: '教练操作' },
  { id: 2, name: '会员操作' },
  { id: 3, name: '店长操作' },
]

export const CoachWorkStatus = createLookup([
  { id: 1, name: '待排课' },
  { id: 2, name: '工作中' },
  { id: 3, name: '请假中' },
])

/** `actionType` of a training action; 2 is cardio. */
export const ActionType: Record<number, string | undefined> = { 1: '常规动作', 2: '有氧动作' }

/** How far a member's review of a class is. */
export const EvaluationStatus = [
  { id: 1, name: '待评价' },
  { id: 2, name: '待回复' },
  { id: 3, name: '已回复' },
]

/** Of a health survey; without one: 未评估. */
export const HealthLevel = createLookup([
  { id: 1, name: '良好' },
  { id: 2, name: '低风险' },
  { id: 3, name: '中风险' },
  { id: 4, name: '高风险' },
])

/** Where a goal's metric is to go. */
export const GoalChangeDirection = { UP: 1, DOWN: 2 } as const

/** What the member thought of the class. */
export const EvaluationType = createLookup([
  { id: 1, name: '点赞' },
  { id: 2, name: '尚需改进' },
  { id: 3, name: '未到达预期' },
])

export const storeReviewDimensions: Record<string, string | undefined> = {
  storeDecoration: '门店装修风格',
  storeEnvironment: '门店环境',
  storeAirQuality: '门店空气质量',
  storeFacilities: '门店专业设施',
  storeMemberService: '门店会员服务',
}

export const coachReviewDimensions: Record<string, string | undefined> = {
  coachDress: '教练的着装',
  coachSpeech: '教练谈吐',
  coachAttitude: '教练态度',
  coachProfessionalism: '教练专业度',
}

/** What teaches staff the system. */
export const CollegeContentType = createLookup([
  { id: 1, name: '在线文档' },
  { id: 2, name: '功能介绍视频' },
])
