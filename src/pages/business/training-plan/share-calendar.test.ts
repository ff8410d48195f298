import { beforeAll, describe, expect, it, vi } from 'vitest'
import type { PlanStage } from '@/utils/plan-stages'
import { buildShareCalendar } from './share-calendar'

const stages = (...suggested: number[]) =>
  suggested.map((suggestedSessions, sortOrder) => ({ uid: `${sortOrder}`, suggestedSessions, sortOrder, actions: [] }) as PlanStage)
const plan = (startDate: string, endDate: string, expectedWeekDays: string[], totalSessions?: number, frequencyUnit = 1) => ({
  startDate,
  endDate,
  expectedWeekDays,
  totalSessions,
  frequencyUnit,
})

/** "3月: 10 12" with the stage's place behind a day, where it has one. */
const marked = (...given: Parameters<typeof buildShareCalendar>) =>
  buildShareCalendar(...given).map(({ label, days }) => {
    const trainings = days.filter(({ isTraining }) => isTraining)
    return [label.slice(5), ...trainings.map(({ day, stage }) => (stage === undefined ? day : `${day}/${stage}`))].join(' ')
  })

describe('the calendar of a shared plan', () => {
  beforeAll(() => void vi.useFakeTimers({ now: new Date('2026-03-18T10:26:00') }))

  it.each([
    ['weekdays within the plan', plan('2025-03-10', '2025-03-31', ['1', '3'], 20), [], ['3月 10 12 17 19 24 26 31']],
    ['days of the month, where a month has them', plan('2026-01-04', '2026-03-30', ['5', '31'], 9, '2' as never), [], ['1月 5 31', '2月 5', '3月 5']],
    ['three months at most', plan('2026-01-15', '2026-06-30', ['4'], 4), [], ['1月 15 22 29', '2月 5', '3月']],
    ['any day, until all trainings are marked', plan('2026-02-27', '2026-03-31', [], 4), [], ['2月 27 28', '3月 1 2']],
    ['today, without dates', plan('', '', [], 5), [], ['3月 18']],
    ['nothing without trainings', plan('2026-03-01', '2026-03-31', []), stages(2), ['3月']],
    ['stages by their shares', plan('2026-03-01', '2026-03-31', [], 10), stages(1, 1, 1), ['3月 1/0 2/0 3/0 4/1 5/1 6/1 7/2 8/2 9/2 10/2']],
    ['never more days than trainings', plan('2026-03-01', '2026-03-31', [], 3), stages(1, 1, 0), ['3月 1/0 2/0 3/1']],
    ['stages that ask for nothing', plan('2026-03-01', '2026-03-31', [], 2), stages(0, 0), ['3月 1 2']],
  ])('marks %s', (_, days, ofStages, expected) => {
    expect(marked(days, ofStages)).toEqual(expected)
  })

  it('begins each month on a Sunday', () => {
    const [{ days }] = buildShareCalendar(plan('2025-03-10', '2025-03-31', [], 1), [])
    expect(days).toHaveLength(42)
    expect(days[0]).toMatchObject({ key: '2025-02-23', isOutside: true })
  })
})
