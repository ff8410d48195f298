import { expect, it } from 'vitest'
import { phone } from '@/test/uni-stub'
import { useValueCycles } from './use-value-cycles'

it('an answer that comes after a newer record is dropped', async () => {
  const { data, loading, refresh } = useValueCycles({ category: '0101' })
  const fetched = refresh({ cardId: 7 })
  expect(loading.value).toBe(true)
  await refresh({ data: { spuName: '年卡' } })
  phone().sent[0].answer({ statusCode: 200, data: { code: 0, data: { spuName: '次卡' } } })
  await fetched
  expect([data.value.spuName, loading.value]).toEqual(['年卡', false])
})
