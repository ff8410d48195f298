import { expect, it } from 'vitest'
import { ConfigValueUtil } from './config-value'

it('reads settings, whatever form they came in', () => {
  const values = ['{"days":7}', '10', '"a"', '未设置', '', 3, null, undefined]
  expect(values.map(ConfigValueUtil.safeParse)).toEqual([{ days: 7 }, 10, 'a', '未设置', '', 3, undefined, undefined])
})

it('writes them back as they travel', () => {
  const item = { code: 'deposit', value: '{"amount":10000}' }
  const parsed = ConfigValueUtil.processConfigValue(item)
  expect(parsed).toEqual({ code: 'deposit', value: { amount: 10000 } })
  expect(ConfigValueUtil.prepareForSave(parsed)).toEqual(item)
  const circle: { self?: object } = {}
  circle.self = circle
  expect(ConfigValueUtil.safeStringify(circle)).toBe('[object Object]')
})
