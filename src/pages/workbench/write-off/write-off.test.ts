import { expect, test, vi } from 'vitest'
import { ref } from 'vue'
import { memberApi, type Member, type MemberSimple } from '@/api/member'
import { customerFields, findCustomer } from './components/customer'
import { useTyped } from './components/use-typed'

test('a code that was changed keeps neither the product nor the fault of the old one', async () => {
  const code = ref('old')
  const answers: Record<string, (isKnown: boolean) => void> = {}
  const { found, hasFailed, look } = useTyped(
    () => code.value,
    (text) => new Promise<string>((resolve, reject) => (answers[text] = (isKnown) => (isKnown ? resolve(text) : reject(new Error())))),
  )
  const first = look()
  code.value = 'new'
  const second = look()
  answers.new(true)
  await second
  answers.old(false)
  await first
  expect([found.value, hasFailed.value]).toEqual(['new', false])
  expect(await look()).toBe('new') // without asking again
  code.value = 'newer'
  expect(found.value).toBeUndefined()
})

test('a voucher goes to the member whose phone it is, also where their record doesn’t say who that is', async () => {
  const answer = <T>(data: unknown) => ({ code: 0, data: data as T })
  vi.spyOn(memberApi, 'getUserListByPhoneAndName').mockResolvedValue(answer<MemberSimple[]>([{ userId: 7, name: '林若溪' }]))
  vi.spyOn(memberApi, 'commonGetMemberDetail').mockResolvedValue(answer<Member>({ gender: '2', staffId: '0', staffName: '无' }))
  const customer = await findCustomer('10155550001')
  expect(customerFields(customer!)).toEqual({ userId: 7, name: '林若溪', gender: 2, birthday: '', staffId: '', staffName: '' })
})
