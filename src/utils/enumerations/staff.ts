import { createCodes } from '../lookup'

/** Of a staff account. */
export const StaffStatus = createCodes({ ACTIVE: [1, '生效'], FROZEN: [2, '冻结'], ENDED: [3, '终止'] })

/** What somebody without an account does in a store. */
export const ExternalStaffPost = createCodes({
  CLEANING: [1, '保洁'],
  ENGINEERING: [2, '工程'],
  OTHER: [3, '其它'],
})

/** What a tag says of a coach. */
export const CoachTagCategory = createCodes({
  CHARACTER: [1, '个性标签'],
  SPECIALITY: [2, '擅长方向'],
  STYLE: [3, '教练风格'],
})
