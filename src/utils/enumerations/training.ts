import { createCodes } from '../lookup'

export const ReserveMethod = createCodes({ COACH: [1, '教练代约'], MEMBER: [2, '微信小程序预约'] })

export const BookingTerminal = createCodes({
  MEMBER: [1, '会员端'],
  COACH: [2, '教练端'],
  ALL_IN_ONE: [3, '一体机'],
})

export const ClassStatus = createCodes({
  BOOKED: [1, '待上课', '#019b39'],
  RUNNING: [2, '上课中', '#ff8800'],
  SIGNED_OUT: [3, '教练下课', '#8b5cf6'],
  DONE: [4, '上课完成', '#999999'],
  CANCELLED: [5, '已取消', '#cccccc'],
})

/** Of a member in a class. */
export const ArriveStatus = createCodes({ ABSENT: [1, '未到场'], ARRIVED: [2, '已到场'] })

/** `operationType` of what was done with a class. */
export const ClassOperationType = createCodes({
  BOOK: [1, '预约私教'],
  CHANGE: [2, '修改预约'],
  CANCEL: [3, '取消预约'],
  SIGN_IN: [4, '上课签到'],
  SIGN_OUT: [5, '下课签退'],
  CONFIRM: [6, '教练代确认'],
  CONFIRM_SELF: [7, '会员端自行确认'],
  UNCONFIRMED: [8, '会员未确定'],
  VERIFY: [9, '核实'],
})

/** Who did it: the record's `reserveMethod`. */
export const OperatorType = createCodes({
  COACH: [1, '教练操作'],
  MEMBER: [2, '会员操作'],
  MANAGER: [3, '店长操作'],
})

export const CoachWorkStatus = createCodes({
  TO_BE_SCHEDULED: [1, '待排课', '#ff2e1f'],
  WORKING: [2, '工作中', '#019b39'],
  ON_LEAVE: [3, '请假中', '#ff7700'],
})

/** `actionType` of a training action. */
export const ActionType = createCodes({ STRENGTH: [1, '常规动作'], CARDIO: [2, '有氧动作'] })

/** How far a member's review of a class is. */
export const EvaluationStatus = createCodes({
  TO_WRITE: [1, '待评价'],
  TO_ANSWER: [2, '待回复'],
  ANSWERED: [3, '已回复'],
} as const)

/** Of a health survey; without one: 未评估. */
export const HealthLevel = createCodes({
  GOOD: [1, '良好'],
  LOW_RISK: [2, '低风险'],
  MEDIUM_RISK: [3, '中风险'],
  HIGH_RISK: [4, '高风险'],
})

/** `templateType`: head office keeps the public ones, everybody in a store their own. */
export const TemplateType = createCodes({ PUBLIC: [1, '公共模板'], PERSONAL: [2, '我的模板'] })

/** How often one trains in a while. */
export const FrequencyUnit = createCodes({
  WEEK: [1, '周'],
  MONTH: [2, '月'],
  SEASON: [3, '季'],
  HALF_YEAR: [4, '半年'],
})

/** Where a goal's metric is to go. */
export const GoalChangeDirection = { UP: 1, DOWN: 2 } as const

/** What the member thought of the class. */
export const EvaluationType = createCodes({
  PRAISE: [1, '点赞'],
  IMPROVABLE: [2, '尚需改进'],
  DISAPPOINTED: [3, '未到达预期'],
})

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
export const CollegeContentType = createCodes({ DOCUMENT: [1, '在线文档'], VIDEO: [2, '功能介绍视频'] })
