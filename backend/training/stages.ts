import { list, maybe, record, text, whole, type Taken } from '../fields'
import { Refusal } from '../refusal'

export const actionFields = record({
  actionId: whole,
  actionName: text,
  actionType: whole,
  sets: whole,
  reps: whole,
  restSeconds: whole,
  sortOrder: whole,
  thumbnailUrl: text,
})

const stageFields = record({
  stageName: text,
  stageIntro: text,
  suggestedSessions: maybe(whole),
  sortOrder: whole,
  actions: list(actionFields),
})

/** What plans and templates have in common. */
export const planFields = {
  goalDirection: text,
  planIntro: text,
  durationDays: maybe(whole),
  totalSessions: maybe(whole),
  frequencyValue: maybe(whole),
  frequencyUnit: whole,
  coachNotes: text,
  stages: list(stageFields),
}

const mostStages = 6
const mostNotes = 200
/** Trainings a week and a month. */
const mostOften: Record<number, number | undefined> = { 1: 5, 2: 20 }
type PlanContent = Taken<typeof planFields>

export function checkPlan({ stages, totalSessions, frequencyValue = 0, frequencyUnit, coachNotes }: PlanContent) {
  if (stages.length > mostStages) throw new Refusal(`最多${mostStages}个训练阶段`)
  const places = stages.map(({ sortOrder }) => sortOrder)
  if (new Set(places).size < places.length || places.some((place) => place < 0 || place >= mostStages)) throw new Refusal('训练阶段排序不正确')
  if (frequencyValue > (mostOften[frequencyUnit] ?? 0)) throw new Refusal('训练频次超过上限')
  if (totalSessions && frequencyValue > totalSessions) throw new Refusal('训练频次不能超过训练次数')
  if (coachNotes.length > mostNotes) throw new Refusal(`教练补充说明最多${mostNotes}字`)
}
