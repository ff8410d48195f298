import { createLookup } from '../lookup'

/** Of a staff account. */
export const StaffStatus = createLookup([
  { id: 1, name: '生效' },
  { id: 2, name: '冻结' },
  { id: 3, name: '终止' },
])

/** What somebody without an account does in a store. */
export const ExternalStaffPost = createLookup([
  { id: 1, name: '保洁' },
  { id: 2, name: '工程' },
  { id: 3, name: '其它' },
])

/** What a tag says of a coach. */
export const CoachTagCategory = createLookup([
  { id: 1, name: '个性标签' },
  { id: 2, name: '擅长方向' },
  { id: 3, name: '教练风格' },
])
