import { expect, it } from 'vitest'
import type { StageActionRecord } from '@/api/training/fitness-plan'
import { normalizePlanStages, serializePlanStages, summarizePlanStages } from './plan-stages'

const squat = { actionId: 7, actionName: '深蹲', actionType: 1, sets: 3, reps: 10, restSeconds: 60, thumbnailUrl: 'squat.png' }

it('saves an untouched plan as it was loaded', () => {
  const stages = [
    { stageName: '基础激活', stageIntro: '找回发力感觉', suggestedSessions: 10, sortOrder: 0, actions: [{ ...squat, sortOrder: 0 }] },
    { stageName: '强化', stageIntro: '', sortOrder: 3, actions: [{ ...squat, sortOrder: 0 }, { ...squat, sets: 0, sortOrder: 1 }] },
  ]
  const reply = stages.map((stage, id) => ({ ...stage, id, actions: stage.actions.map((action) => ({ ...action, actionSnapshot: '{}' })) }))
  expect(serializePlanStages(normalizePlanStages(reply))).toEqual(stages)
  expect(serializePlanStages(normalizePlanStages(reply), { emptySuggestedSessionsAsNull: true })[1].suggestedSessions).toBeNull()
})

it('puts stages and actions in their order', () => {
  const actions = [3, 1, 2].map((sortOrder) => ({ ...squat, actionName: `第${sortOrder}`, sortOrder }))
  const reply = [{ stageName: '后', sortOrder: 4 }, { stageName: '无' }, { stageName: '并列', sortOrder: '4' as never, actions }]
  const places = (options?: object) => normalizePlanStages(reply, options).map(({ stageName, sortOrder }) => [stageName, sortOrder])
  expect(places()).toEqual([['无', undefined], ['后', 4], ['并列', 4]])
  expect(places({ fallbackSortOrderToIndex: true })).toEqual([['无', 0], ['后', 4], ['并列', 4]])
  expect(normalizePlanStages(reply)[2].actions.map(({ uid, actionName, sortOrder }) => [uid, actionName, sortOrder])).toEqual([
    ['action_2_0', '第1', 0],
    ['action_2_1', '第2', 1],
    ['action_2_2', '第3', 2],
  ])
})

it.each<[string, Partial<StageActionRecord>, object]>([
  ['as an object', { actionSnapshot: { caloriesBurned: 0.5, categoryName: '臀腿' } }, { thumbnailUrl: 'squat.png', caloriesBurned: 0.5, categoryName: '臀腿' }],
  ['as text, with the picture', { thumbnailUrl: '', actionSnapshot: '{"thumbnailUrl":"old.png","caloriesBurned":"2"}' }, { thumbnailUrl: 'old.png', caloriesBurned: 2 }],
  ['unreadable', { thumbnailUrl: undefined, actionSnapshot: '{"thumbnailUrl' }, { thumbnailUrl: '' }],
  ['empty', { actionSnapshot: 'null' }, { thumbnailUrl: 'squat.png' }],
])('reads what the library said of an action: %s', (_, action, expected) => {
  const [{ actions }] = normalizePlanStages([{ actions: [{ ...squat, ...action }] }])
  const { thumbnailUrl, caloriesBurned, categoryName } = actions[0]
  expect({ thumbnailUrl, caloriesBurned, categoryName }).toEqual(expected)
})

it('sums up what a plan amounts to', () => {
  const figures = (...actions: Partial<StageActionRecord>[]) =>
    summarizePlanStages(normalizePlanStages([{ actions: actions.map((action) => ({ ...squat, ...action })) }])).map(({ value }) => value)
  const burns = (caloriesBurned: number) => ({ actionSnapshot: { caloriesBurned } })
  expect(figures(burns(0.5))).toEqual([1, 0, 30, 1, 15])
  expect(figures({ ...burns(0.5), sets: 0 })).toEqual([1, 0, 0, 1, 0])
  expect(figures({ ...burns(0.0335), reps: 1, sets: 1 }, { ...burns(0.0015), reps: 1, sets: 1, actionType: 2 }, { actionType: 3 })).toEqual([1, 1, 32, 1, 0.04])
  expect(summarizePlanStages([]).map(({ value }) => value)).toEqual([0, 0, 0, 0, 0])
})
