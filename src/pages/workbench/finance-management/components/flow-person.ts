import type { ExpenseFlow, IncomeFlow } from '@/api/finance/flow'
import { openMemberDetails } from '@/utils/record-navigation'

/** Who paid or was paid. */
export interface FlowPerson {
  id?: number
  name?: string
  phone?: string
  gender?: number
  photo?: string
  memberTypes?: { name: string }[]
}

const looksOf = ({ gender, avatar, memberTypes }: IncomeFlow | ExpenseFlow) => ({
  gender,
  photo: avatar,
  memberTypes: memberTypes?.map((type) => (typeof type === 'string' ? { name: type } : type)),
})

export const incomePerson = (flow: IncomeFlow): FlowPerson => ({
  id: flow.payerId,
  name: flow.payerName,
  phone: flow.payerPhone,
  ...looksOf(flow),
})
export const expensePerson = (flow: ExpenseFlow): FlowPerson => ({
  id: flow.receiverId,
  name: flow.receiverName,
  phone: flow.receiverPhone,
  ...looksOf(flow),
})

/** Leads to the profile of somebody who has one. */
export function personOpener({ id, memberTypes }: FlowPerson) {
  return id && memberTypes?.some(({ name }) => name) ? () => void openMemberDetails(memberTypes, id) : undefined
}
