import { expect, test } from 'vitest'
import { webPayLink } from './web-pay-link'

test('the payment page learns who pays what to whom', () => {
  const link = webPayLink({ orderNo: 'DD 1&2', tenantId: 7, operatorId: 5004 }, 1700000000000)
  expect(link).toMatch(/\/min\/pay\.html\?/)
  expect(link.split('?')[1]).toBe(
    'orderCategory=order&tenantId=7&operatorId=5004&client=2&sysType=2&orderNo=DD%201%262&mode=test&t=1700000000000',
  )
})
