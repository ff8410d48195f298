import type { PlanStageRecord, StageActionRecord } from '@/api/training/fitness-plan'
import { calcDecimal, toNumberOr } from './decimal'
import { isPresent, parseOptionalNumber } from './display-text'

/** An action in a stage, as screens hold it. */
export interface StageAction extends StageActionRecord {
  /** Tells it from the others: one action of the library may stand in a stage twice. */
  uid: string
  /** Per repetition. */
  caloriesBurned?: number
  /** The part of the body it trains. */
  categoryName?: string
}

/** A stage of a plan, a template or a lesson preparation, as screens hold it. */
export interface PlanStage extends Omit<PlanStageRecord, 'actions'> {
  uid: string
  actions: StageAction[]
}

/** One figure of what a plan amounts to. */
export interface PlanSummaryItem {
  label: string
  /** The name of its picture. */
  icon: 'training' | 'cardio' | 'repetitions' | 'stages' | 'calories'
  value: number
  unit: string
}

/** Those without a place come first; equal ones keep their order. */
export const sortBySortOrder = <Item extends { sortOrder?: number }>(list: readonly Item[]) =>
  [...list].sort((a, b) => toNumberOr(a.sortOrder) - toNumberOr(b.sortOrder))

/** The library's entry as it was when the stage was saved; some replies bring it as JSON text. */
function readSnapshot({ actionSnapshot }: StageActionRecord) {
  if (typeof actionSnapshot !== 'string') return actionSnapshot
  try {
    return JSON.parse(actionSnapshot) as Exclude<typeof actionSnapshot, string> | null
  } catch {
    return undefined
  }
}

function normalizeAction(action: StageActionRecord, uid: string, sortOrder: number): StageAction {
  const snapshot = readSnapshot(action)
  return {
    ...action,
    uid,
    sortOrder,
    thumbnailUrl: action.thumbnailUrl || snapshot?.thumbnailUrl || '',
    caloriesBurned: toNumberOr(snapshot?.caloriesBurned) || undefined,
    categoryName: snapshot?.categoryName || undefined,
  }
}

/** From a reply to the screen. A stage without a place keeps none, or takes the one it stands at. */
export const normalizePlanStages = (
  stages: readonly PlanStageRecord[] = [],
  { fallbackSortOrderToIndex = false } = {},
): PlanStage[] =>
  sortBySortOrder(stages).map((stage, index) => ({
    ...stage,
    uid: `stage_${index}`,
    sortOrder: parseOptionalNumber(stage.sortOrder) ?? (fallbackSortOrderToIndex ? index : undefined),
    actions: sortBySortOrder(stage.actions ?? []).map((action, place) =>
      normalizeAction(action, `action_${index}_${place}`, place),
    ),
  }))

/** What a request takes of the actions: they are numbered as they stand. */
export const serializeStageActions = (actions: readonly StageAction[]): StageActionRecord[] =>
  actions.map(({ actionId, actionName, actionType, sets, reps, restSeconds, thumbnailUrl }, sortOrder) => ({
    actionId,
    actionName,
    actionType,
    sets,
    reps,
    restSeconds,
    sortOrder,
    thumbnailUrl,
  }))

/** From the screen to a request, which always takes the whole list. Only null clears a number that is stored. */
export const serializePlanStages = (
  stages: readonly PlanStage[],
  { emptySuggestedSessionsAsNull = false } = {},
): PlanStageRecord[] =>
  sortBySortOrder(stages).map(({ stageName, stageIntro, suggestedSessions, sortOrder, actions }) => ({
    stageName,
    stageIntro,
    suggestedSessions: isPresent(suggestedSessions) ? suggestedSessions : emptySuggestedSessionsAsNull ? null : undefined,
    sortOrder,
    actions: serializeStageActions(actions),
  }))

const repetitions = ({ sets, reps }: StageAction) => toNumberOr(sets) * toNumberOr(reps)

/** To ten decimals, so that the sum is rounded once. */
const calories = (sum: number, action: StageAction) =>
  calcDecimal(sum, calcDecimal(repetitions(action), action.caloriesBurned ?? 0, '*', 10), '+', 10)

export function summarizePlanStages(stages: readonly PlanStage[]): PlanSummaryItem[] {
  const actions = stages.flatMap((stage) => stage.actions)
  const countOf = (type: number) => actions.filter(({ actionType }) => actionType === type).length
  return [
    { label: '常规动作', icon: 'training', value: countOf(1), unit: '个' },
    { label: '有氧动作', icon: 'cardio', value: countOf(2), unit: '个' },
    { label: '动作次数', icon: 'repetitions', value: actions.reduce((sum, action) => sum + repetitions(action), 0), unit: '次' },
    { label: '训练阶段', icon: 'stages', value: stages.length, unit: '个' },
    { label: '累计消耗热量', icon: 'calories', value: calcDecimal(actions.reduce(calories, 0), 1, '*'), unit: 'cal' },
  ]
}
