import { expect, test } from 'vitest'
import { phone } from '@/test/uni-stub'
import { recordTabs } from './record-tables'

test('a table reads a list that comes whole, and codes that come as text', async () => {
  const { table } = recordTabs(2).find(({ records }) => records === 'business-record')!
  const answer = table!.load({ userId: '1', page: 1, size: 10 })
  const data = [{ bizId: 7, bizType: '5', bizStatus: 3, spuName: '增肌私教课', payAmount: '9900' }]
  phone().sent[0].answer({ statusCode: 200, data: { code: 0, data } })
  const { rows, total } = await answer
  expect([rows[0].map(({ text }) => text), total]).toEqual([['7', '私教课退课', '增肌私教课', '99', '-', '办理成功'], 1])
})
