import { expect, it } from 'vitest'
import { normalizePlanStages, type StageAction } from '@/utils/plan-stages'
import { indexAfterRemoval, moveAction, placeStage, replaceActions, toStageAction } from './stage-changes'

const stages = normalizePlanStages([{ stageName: '激活', sortOrder: 0 }, { stageName: '强化', sortOrder: 4 }])

it.each([
  ['a new stage between the others', { stageName: '巩固', sortOrder: 2, actions: [] }, -1, ['激活', '巩固', '强化'], 1],
  ['a stage that moves to the front', { ...stages[1], sortOrder: -1 }, 1, ['强化', '激活'], 0],
  ['a stage that stays', { ...stages[0], stageName: '热身' }, 0, ['热身', '强化'], 0],
])('places %s', (_, stage, index, names, place) => {
  const result = placeStage(stages, stage, index)
  expect(result.list.map(({ stageName }) => stageName)).toEqual(names)
  expect(result.index).toBe(place)
  expect(new Set(result.list.map(({ uid }) => uid)).size).toBe(names.length)
})

it.each([
  ['the first, which is shown', 0, 0, 0],
  ['the one that is shown', 2, 2, 1],
  ['one before it', 2, 0, 1],
  ['one behind it', 1, 2, 1],
])('shows a stage after a removal: %s', (_, current, removed, shown) => {
  expect(indexAfterRemoval(current, removed)).toBe(shown)
})

it('adds actions behind the others, moves and removes them, and numbers them anew', () => {
  const entry = (actionName: string, defaults = {}) => toStageAction({ id: 1, actionName, actionType: 1, ...defaults })
  const actions: StageAction[] = []
  const order = () => actions.map(({ actionName, sortOrder }) => `${sortOrder}${actionName}`).join()
  replaceActions(actions, 0, 0, entry('深蹲'), entry('臀桥', { sets: 3, reps: 15, restSeconds: 0 }), entry('深蹲'))
  expect(actions.map(({ sets, reps, restSeconds }) => [sets, reps, restSeconds])).toEqual([[0, 0, 60], [3, 15, 0], [0, 0, 60]])
  expect(new Set(actions.map(({ uid }) => uid)).size).toBe(3)
  moveAction(actions, 1, -1)
  expect(order()).toBe('0臀桥,1深蹲,2深蹲')
  moveAction(actions, 0, -1)
  moveAction(actions, 2, 1)
  expect(order()).toBe('0臀桥,1深蹲,2深蹲')
  replaceActions(actions, 0, 1)
  expect(order()).toBe('0深蹲,1深蹲')
})
