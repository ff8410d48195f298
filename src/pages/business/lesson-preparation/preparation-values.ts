import type { TrainingPlan } from '@/api/training/fitness-plan'
import type { LessonPreparation, PreparationForm } from '@/api/training/lesson-preparation'
import { toNumberOr } from '@/utils/decimal'
import { isPresent } from '@/utils/display-text'
import { normalizePlanStages, serializeStageActions, type PlanStage } from '@/utils/plan-stages'
import { isSameId } from '@/utils/same-id'

/** A preparation as it is written. Ids and codes are texts. */
export interface PreparationValues {
  userId: string
  trainingGoal: string
  lessonIntro: string
  userPlanId: string
  userStageId: string
  intensityPref: string
  trainingHobby: string
  coachNotes: string
  /** The chosen stage with the actions of this class. */
  stages: PlanStage[]
}

const textOf = (value: unknown) => (isPresent(value) ? String(value) : '')

/** The one stage that a class is prepared from, as screens hold it. */
export const stageOf = (stage: LessonPreparation['resDto']) =>
  normalizePlanStages(stage ? [stage] : [], { fallbackSortOrderToIndex: true })

export const preparationValues = (preparation?: LessonPreparation): PreparationValues => ({
  userId: textOf(preparation?.userId),
  trainingGoal: preparation?.trainingGoal ?? '',
  lessonIntro: preparation?.lessonIntro ?? '',
  userPlanId: textOf(preparation?.userPlanId),
  userStageId: textOf(preparation?.userStageId),
  intensityPref: textOf(preparation?.intensityPref),
  trainingHobby: textOf(preparation?.trainingHobby),
  coachNotes: preparation?.coachNotes ?? '',
  stages: stageOf(preparation?.resDto),
})

const codeOf = (text: string) => (text ? Number(text) : undefined)

export const preparationContent = (values: PreparationValues): PreparationForm => ({
  trainingGoal: values.trainingGoal,
  lessonIntro: values.lessonIntro,
  intensityPref: codeOf(values.intensityPref),
  trainingHobby: codeOf(values.trainingHobby),
  userPlanId: values.userPlanId || undefined,
  userStageId: values.userStageId || undefined,
  coachNotes: values.coachNotes || undefined,
  actions: serializeStageActions(values.stages[0]?.actions ?? []),
})

/** "2阶段 · 增肌期" */
export function stageLabel({ stages = [] }: Partial<Pick<TrainingPlan, 'stages'>>, stageId: number | string | undefined) {
  const place = stages.findIndex(({ id }) => isSameId(id, stageId))
  if (place < 0) return ''
  const { sortOrder, stageName = '' } = stages[place]
  return `${toNumberOr(sortOrder, place) + 1}阶段 · ${stageName}`
}
