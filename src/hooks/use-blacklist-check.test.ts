import { expect, it } from 'vitest'
import { phone } from '@/test/uni-stub'
import { useBlacklistCheck } from './use-blacklist-check'

const answer = (data: unknown, code = 0) => phone().sent[0].answer({ statusCode: 200, data: { code, data } })

it.each([
  ['a listed member', true, 0, {}, true, '该会员状态异常，请联系门店工作人员'],
  ['a listed member, in other words', true, 0, { message: '不能续卡' }, true, '不能续卡'],
  ['a listed member, silently', true, 0, { message: false as const }, true, undefined],
  ['anything but true', 'true', 0, {}, false, undefined],
  ['a failed check', null, 7, {}, false, undefined],
])('%s', async (_, data, code, options, stops, toast) => {
  const { checkBlacklist, isInBlackLoading } = useBlacklistCheck()
  const check = checkBlacklist(5, options)
  expect(await checkBlacklist(5)).toBe(true)
  answer(data, code)
  expect(await check).toBe(stops)
  expect(phone().showToast.mock.calls[0]?.[0].title).toBe(toast)
  expect(isInBlackLoading.value).toBe(false)
  expect(phone().sent).toHaveLength(1)
})

it('lets an action without a member pass', async () => {
  expect(await useBlacklistCheck().checkBlacklist('')).toBe(false)
  expect(phone().sent).toEqual([])
})
