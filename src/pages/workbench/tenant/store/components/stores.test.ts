import { expect, test } from 'vitest'
import { storeList } from './stores'

test.each([
  [['330000', ''], { provinceCode: '330000' }],
  [['330000', '330100', ''], { provinceCode: '330000', cityCode: '330100' }],
  [undefined, {}],
])('stores in %j', (area, expected) => {
  const scope = { tab: 0, isBrandSystem: true }
  expect(storeList.toQuery({ area }, scope)).toEqual({ ...expected, sort: 'create_time,desc' })
})
