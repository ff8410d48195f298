import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { nextTick, ref } from 'vue'
import { phone } from '@/test/uni-stub'
import { contractFacts } from './contract-facts'
import { goalDirections, goalMetricFacts } from './goal-facts'
import { genderAndAge } from './member-facts'
import { useProfileTabs, type ProfileTab } from './use-profile-tabs'

test.each([
  [{ gender: 2, age: 34 }, 0, '女 34岁'],
  [{ gender: 1, age: 0 }, 0, '男 0岁'],
  [{ gender: 1, age: 0 }, 1, '男'],
  [{ age: 0, birthday: '2000-01-01' }, 1, '26岁'],
  [{}, 0, ''],
])('%j, at least %d: "%s"', (person, youngest, text) => {
  vi.setSystemTime('2026-03-18')
  expect(genderAndAge(person, youngest)).toBe(text)
  vi.useRealTimers()
})

test.each([
  [{ bizType: 5, bizStatus: 3, isCourse: false }, '退卡', '办理成功', '#007f2e'],
  [{ bizType: 2, bizStatus: 3, isCourse: true }, '续课', '签署合同中', '#ab4b00'],
  [{ bizType: 1, bizStatus: 4, isCourse: true }, '购课', '办理完成', '#007f2e'],
  [{ bizType: 7, bizStatus: 5, isCourse: false, orderAmount: '123456789' as never }, '--', '办理失败', '#cc2310'],
])('business %j', (deal, name, text, color) => {
  const facts = contractFacts({ bizId: 1, userId: 1, spuName: '', businessTime: '', orderAmount: 123456789, ...deal })
  expect(facts).toMatchObject({ deal: name, status: { text, color }, name: '--', yuan: '1,234,567', decimals: '89' })
})

describe('a goal', () => {
  test.each([
    [{ changeDirection: 2, targetValue: 60, changeValue: 5, unit: 'kg' }, 'kg (初65kg)', '↓ 5 kg'],
    [{ changeDirection: 1, targetValue: '0.3', changeValue: '0.1', metricSnapshot: { unit: '%' } }, '% (初0.2%)', '↑ 0.1 %'],
    [{ changeDirection: 1, targetValue: 60 }, '(初--)', '↑ --'],
  ])('starts where %j says', (metric, aid, change) => {
    expect(goalMetricFacts({ metricId: 1, metricName: '体重', ...metric })).toMatchObject({ aid, change: { text: change } })
  })

  test('names its directions, or what the dictionary calls them', () => {
    const nameOf = (code: string) => ({ 2: '减脂' })[code]
    expect(goalDirections({ goalTagNames: ['塑形', ''], goalTags: ['2'] }, nameOf)).toBe('塑形')
    expect(goalDirections({ goalTags: ['2', '9'] }, nameOf)).toBe('减脂、9')
    expect(goalDirections({}, nameOf)).toBe('--')
  })
})

describe('the tabs', () => {
  beforeEach(() => setActivePinia(createPinia()))

  const answer = (part: string, data: unknown) => {
    const request = phone().sent.filter(({ url }) => url.includes(part)).pop()!
    request.answer({ statusCode: 200, data: { code: data === null ? 1 : 0, data } })
    return new Promise((resolve) => setTimeout(resolve))
  }

  function open(first: ProfileTab, plan = '') {
    const [userId, planId, tab] = [ref('1'), ref(plan), ref(first)]
    const panels = useProfileTabs(() => userId.value, () => planId.value, () => tab.value)
    const show = async (next: ProfileTab) => {
      tab.value = next
      await nextTick()
    }
    return { userId, planId, show, panels }
  }

  test('load once, and again after a failure', async () => {
    const { show, panels } = open('health')
    await answer('getUserSurveyHealthCount', null)
    expect(panels.value.health.state).toBe('failed')
    await show('basic')
    await show('health')
    await answer('getUserSurveyHealthCount', { totalCount: 1, least: { id: 7 } })
    await show('basic')
    await show('health')
    expect(panels.value.health).toMatchObject({ state: 'ready', data: { total: 1, latest: { id: 7 } } })
    expect(phone().sent).toHaveLength(2)
  })

  test('bear with a list that comes whole', async () => {
    const { panels } = open('trial')
    await answer('ptBusiness/search/experiencePage', [{ id: 9 }, { id: 8 }])
    expect(panels.value.trial.data).toEqual({ latest: { id: 9 }, total: 2 })
  })

  test('an answer about the member before reaches nobody', async () => {
    const { userId, panels } = open('health')
    userId.value = '2'
    await nextTick()
    phone().sent[0].answer({ statusCode: 200, data: { code: 0, data: { totalCount: 5, least: { id: 5 } } } })
    await nextTick()
    expect(panels.value.health).toMatchObject({ state: 'loading', data: undefined })
    await answer('userId=2', { totalCount: 0 })
    expect(panels.value.health).toMatchObject({ state: 'ready', data: undefined })
  })

  test('a plan brings its own goal, and no other', async () => {
    const { planId, panels } = open('goal', '3')
    await answer('fitnessPlan/search/detail', { id: 3, goalRecordId: 8 })
    await answer('fitnessGoal/search/detail', { id: 8 })
    expect(panels.value.goal.data).toEqual({ id: 8 })
    planId.value = '4'
    await nextTick()
    await answer('fitnessPlan/search/detail?id=4', { id: 4 })
    expect(panels.value.goal).toMatchObject({ state: 'ready', data: undefined })
    expect(phone().sent.some(({ url }) => url.includes('listByUserId'))).toBe(false)
  })

  test('contracts of cards and courses come page by page, newest first', async () => {
    const { panels } = open('contract')
    const rows = (from: number, count: number) =>
      Array.from({ length: count }, (_, index) => ({ bizId: from + index, businessTime: `2026-01-${31 - from - index}` }))
    const cards = { records: rows(0, 3), total: 3 }
    await nextTick()
    const page = async (courses: unknown[]) => {
      await answer('cardBusiness/common/bizPage', phone().sent.length > 2 ? { records: [], total: 3 } : cards)
      await answer('coachCard/allBizPage', { records: courses, total: 25 })
    }
    await page(rows(1, 10))
    expect(panels.value.contract.data!.records.map(({ bizId }) => bizId)).toEqual([0, 1, 1, 2, 2, 3, 4, 5, 6, 7, 8, 9, 10])
    const { paging } = panels.value.contract.data!
    for (const [from, count, state] of [[11, 10, 'ready'], [21, 5, 'end']] as const) {
      paging.more()
      await nextTick()
      await page(rows(from, count))
      expect(paging.state).toBe(state)
    }
    expect(paging.rows).toHaveLength(28)
  })
})
