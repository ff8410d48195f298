import type { FitnessAction } from '@/api/training/fitness-library'
import { sortBySortOrder, type PlanStage, type StageAction } from '@/utils/plan-stages'

export const maxStageCount = 6

const newUid = (kind: string) => `${kind}_${Date.now()}_${Math.random()}`

/** A stage as its form gives it. */
export type StageDraft = Omit<PlanStage, 'uid'> & { uid?: string }

/** The list with a stage that is new, or that was changed at this place, and where that stage now stands. */
export function placeStage(stages: readonly PlanStage[], draft: StageDraft, index = -1) {
  const stage = { ...draft, uid: draft.uid ?? newUid('stage') }
  const list = sortBySortOrder([...stages.filter((_, place) => place !== index), stage])
  return { list, index: list.indexOf(stage) }
}

/** Which stage is shown after one is gone: the same as before, or the one before it. */
export function indexAfterRemoval(current: number, removed: number) {
  return removed <= current ? Math.max(0, current - 1) : current
}

export const toStageAction = (entry: FitnessAction): StageAction => ({
  uid: newUid('action'),
  actionId: entry.id,
  actionName: entry.actionName,
  actionType: entry.actionType,
  categoryName: entry.categoryName,
  thumbnailUrl: entry.thumbnailUrl,
  caloriesBurned: entry.caloriesBurned,
  sets: entry.sets ?? 0,
  reps: entry.reps ?? 0,
  restSeconds: entry.restSeconds ?? 60,
})

/** Puts others in the place of some actions, in the list itself; all are numbered anew. */
export function replaceActions(actions: StageAction[], start: number, count: number, ...others: StageAction[]) {
  actions.splice(start, count, ...others)
  actions.forEach((action, place) => (action.sortOrder = place))
}

/** Changes places with the next one, or with the one before; at the end of the list nothing happens. */
export function moveAction(actions: StageAction[], from: number, step: -1 | 1) {
  const first = Math.min(from, from + step)
  if (first >= 0 && first + 1 < actions.length) replaceActions(actions, first, 2, actions[first + 1], actions[first])
}
