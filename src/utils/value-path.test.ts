import { expect, it } from 'vitest'
import { setValueAt, valueAt } from './value-path'

const goal = () => ({ name: '减脂', metrics: [{ target: 60 }, {}] })

it.each([
  ['name', '减脂'],
  ['metrics.0.target', 60],
  ['metrics[0].target', 60],
  ['metrics.1.target', undefined],
  ['metrics.2.target', undefined],
])('%s leads to %s', (path, value) => {
  expect(valueAt(goal(), path)).toBe(value)
})

it('a value is set where its path leads', () => {
  const changed = goal()
  setValueAt(changed, 'name', '增肌')
  setValueAt(changed, 'metrics.1.target', 5)
  expect(changed).toEqual({ name: '增肌', metrics: [{ target: 60 }, { target: 5 }] })
})
