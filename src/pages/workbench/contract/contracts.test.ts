import { expect, test } from 'vitest'
import type { Contract } from '@/api/finance/contract'
import { attachmentOf, moneyFacts } from './components/contracts'

const [paper, phone] = [1, 2]
const pdf = 'https://files.example/contracts/abc%20d.pdf?signature=x'

test.each([
  ['in approval, to sign on the phone', { signType: phone, contractStatus: 10, pdf }, undefined],
  ['waiting for the member', { signType: phone, contractStatus: 20 }, '等待会员在会员端签署合同'],
  ['in force', { signType: phone, contractStatus: 30, pdf }, 'abc d.pdf'],
  ['on paper, in approval', { signType: paper, contractStatus: 10 }, '无'],
  ['cancelled', { signType: paper, contractStatus: 31, pdf }, '无'],
])('the document of a contract %s', (_, contract, text) => expect(attachmentOf(contract as Contract)?.text).toBe(text))

test('a deposit has no list price, and is paid with its whole amount', () => {
  const deposit = { bizType: 5, orderAmount: 20050, originPrice: 20050 } as Contract
  const values = Object.fromEntries(moneyFacts(deposit, () => {}).map(({ label, value }) => [label, value]))
  expect(values).toMatchObject({ 产品名称: '定金', 实付金额: '200.50' })
  expect(values).not.toHaveProperty('合同原价')
})
