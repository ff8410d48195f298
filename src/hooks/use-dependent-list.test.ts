import { expect, it, vi } from 'vitest'
import { nextTick, ref } from 'vue'
import type { ApiResponse } from '@/utils/request'
import { useDependentList } from './use-dependent-list'

const reply = (...names: string[]): ApiResponse<string[]> => ({ code: 0, data: names })
const settled = () => new Promise((resolve) => setTimeout(resolve))

it('offers what belongs to the latest choice, however late the others are answered', async () => {
  const storeId = ref(0)
  const answers: Record<number, (answer: ApiResponse<string[]>) => void> = {}
  const forget = vi.fn()
  const list = useDependentList(
    () => !!storeId.value && { storeId: storeId.value },
    ({ storeId: id }) => new Promise<ApiResponse<string[]>>((resolve) => (answers[id] = resolve)),
    forget,
  )
  expect(list.state).toBe('none')
  for (const id of [1, 2]) {
    storeId.value = id
    await nextTick()
  }
  answers[2](reply('城西'))
  answers[1](reply('湖滨'))
  await settled()
  expect(list).toMatchObject({ rows: ['城西'], state: 'ready' })
  expect(forget).toHaveBeenCalledTimes(2)
})

it('asks again after a failure, and only then', async () => {
  const load = vi.fn().mockRejectedValueOnce({ code: -1 }).mockResolvedValue(reply('湖滨'))
  const list = useDependentList(() => ({ storeId: 1 }), load)
  await settled()
  expect(list.state).toBe('failed')
  list.retry()
  await settled()
  list.retry()
  expect(list.rows).toEqual(['湖滨'])
  expect(load).toHaveBeenCalledTimes(2)
})
