import { expect, test } from 'vitest'
import { phone } from '@/test/uni-stub'
import { couponApi } from './coupon'

test('the id of a template to delete stands encoded in the address, and nothing in the body', () => {
  void couponApi.couponDelete('5 0&1')
  const [{ url, method, data }] = phone().sent
  expect({ method, data }).toEqual({ method: 'POST', data: undefined })
  expect(url.endsWith('/coupon/edit/delete?couponId=5%200%261')).toBe(true)
})
