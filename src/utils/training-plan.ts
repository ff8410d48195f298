import type { TrainingPlan } from '@/api/training/fitness-plan'

/** A review closes its plan; any of its traces tells. */
export const isPlanReviewed = ({ planStatus, reviewId, reviewTime }: Partial<TrainingPlan>) =>
  planStatus === 2 || !!reviewId || !!reviewTime
