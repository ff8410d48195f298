import type { PageQuery } from '@/utils/request'

/** The values of a scan, and those that have a standard range beside them. */
type Measure = 'weight' | 'fat' | 'ffb' | 'isSalt' | 'muscle' | 'pr' | 'tbw' | 'bmi' | 'bmr' | 'metabolicAge' | 'whr'
type RangedMeasure = 'wt' | 'fat' | 'ffb' | 'is' | 'muscle' | 'pr' | 'tbw' | 'bmi'

/** Per part of the body, JSON text of five numbers: left arm, right arm, trunk, left leg, right leg. */
type Segments = 'jrjh' | 'jrjhTop' | 'jrjhBottom' | 'jdzf' | 'jdzfTop' | 'jdzfBottom'

/** What else is counted. Status: 1 under way, 3 failed, 4 no longer valid; any other: finished. Intensity: 1 light, 2 medium, 3 hard. */
type Count = 'gender' | 'age' | 'height' | 'status' | 'cardioTrainingIntensity' | 'strengthTrainingIntensity'

/** One body-composition scan of a member or a coach. Any field may be missing, and numbers may come as text; masses are in kg. */
export interface BodyMeasureRecord
  extends Partial<Record<Measure | `${RangedMeasure}Range${'Top' | 'Bottom'}` | Count, number | string>>,
  Partial<Record<Segments, string>> {
  id?: string
  scanId?: string
  createTime?: string
  /** The member, or the coach. */
  userId?: number
  staffId?: number
  /** The first that isn't empty is the person's name. */
  userName?: string
  staffName?: string
  nickName?: string
  name?: string
  phone?: string
  avatar?: string
  storeName?: string
  deviceName?: string
  dietaryAdvice?: string
  /** The words to the intensities. */
  cardioTrainingIntensityDesc?: string
  strengthTrainingIntensityDesc?: string
}

interface BodyMeasureQuery extends PageQuery {
  storeId?: number | string
  startTime?: string
  endTime?: string
}

export interface MemberMeasureQuery extends BodyMeasureQuery {
  userId?: number | string
  coachRole: false
}

export interface CoachMeasureQuery extends BodyMeasureQuery {
  staffId?: number | string
  coachRole: true
}
