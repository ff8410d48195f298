import { MemberType } from '@/utils/enumerations'
import CommonUser from '../components/fields/CommonUser.vue'
import CommonPerformanceOwner from '../components/fields/CommonPerformanceOwner.vue'
import { fact, must, part, type Lines } from './lines'
import type { OrderForm } from './order-form'

export function memberLines(order: OrderForm, label: string, missing: string): Lines {
  const { action, isCourse } = order.kind
  const sellsToAll = action === 'buy' || action === 'deposit'
  const kinds = sellsToAll ? undefined : [isCourse ? MemberType.PT_MEMBER : MemberType.CARD_MEMBER]
  return [
    part('userId', label, CommonUser, order, { ...must(missing), componentProps: { order, kinds } }),
    fact('phone', '联系方式', () => ({ text: order.member.data?.phone || '-' })),
  ]
}

export function receiverLines(order: OrderForm, label: string, placeholder?: string): Lines {
  return [
    part('newUserId', label, CommonUser, order, {
      ...must('请选择需要转入的会员'),
      componentProps: { order, isReceiver: true, placeholder },
    }),
    fact('newUserPhone', '联系方式', () => ({ text: order.receiver.data?.phone || '-' })),
  ]
}

/** The store follows from the member. Where it is missing, its line says so. */
export const storeLine = ({ values }: OrderForm, missing = '请选择业绩归属门店') =>
  fact('performanceStoreId', '业绩归属门店', () => ({ text: values.performanceStoreName || '-' }), must(missing))

export const ownerLine = (order: OrderForm) =>
  !!order.values.performanceStoreId && part('performanceOwnerId', '业绩归属人', CommonPerformanceOwner, order)

export const performanceLines = (order: OrderForm): Lines => [!!order.member.data && storeLine(order), ownerLine(order)]
