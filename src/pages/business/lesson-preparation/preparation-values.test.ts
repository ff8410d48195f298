import { expect, it } from 'vitest'
import type { LessonPreparation } from '@/api/training/lesson-preparation'
import { preparationContent, preparationValues, stageLabel } from './preparation-values'

it('saves an untouched preparation as it was loaded', () => {
  const action = { actionId: 7, actionName: '臀桥', actionType: 1, sets: 3, reps: 15, restSeconds: 45, sortOrder: 0, thumbnailUrl: 'a.png' }
  const preparation = {
    ...{ id: 801, classNo: 'SK1', userId: 5, trainingGoal: ' 学会发力', lessonIntro: '热身8分钟' },
    ...{ intensityPref: 2, trainingHobby: undefined, userPlanId: 26001, userStageId: 260010, coachNotes: '' },
    resDto: { stageName: '基础激活', actions: [{ ...action, actionSnapshot: '{"categoryName":"臀部"}' }] },
  } as LessonPreparation
  const values = preparationValues(preparation)
  expect(values.stages[0].actions[0].categoryName).toBe('臀部')
  expect(preparationContent(values)).toEqual({
    ...{ trainingGoal: ' 学会发力', lessonIntro: '热身8分钟', intensityPref: 2, userPlanId: '26001', userStageId: '260010' },
    actions: [action],
  })
  expect(preparationContent(preparationValues()).actions).toEqual([])
})

it.each([
  ['by its place', 12, '3阶段 · 增肌期'],
  ['by where it stands, as text', '11', '1阶段 · 激活'],
  ['not at all when the plan lacks it', 13, ''],
])('names the stage %s', (_, id, label) => {
  const stages = [{ id: 11, stageName: '激活' }, { id: 12, stageName: '增肌期', sortOrder: 2 }]
  expect(stageLabel({ stages }, id)).toBe(label)
})
