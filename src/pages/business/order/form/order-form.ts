import { computed, reactive } from 'vue'
import { useAuthStore } from '@/store/modules/auth.store'
import { calcDecimal } from '@/utils/decimal'
import { YesNo } from '@/utils/enumerations'
import { yuanToFen } from '@/utils/money'
import { isSameId, type Id } from '@/utils/same-id'
import type { OrderContext } from '../order-context'
import type { OrderFormKind } from './order-form-kinds'
import { startValues } from './order-values'
import { useDepositRule } from './use-deposit-rule'
import { useOrderGoods } from './use-order-goods'
import { useOrderPeople } from './use-order-people'
import { usePricingChain } from './use-pricing-chain'

/** Everything that the form of one order knows: what staff filled in, the records that they chose, what follows from both. */
export function useOrderForm(context: OrderContext, kind: OrderFormKind) {
  const { action, isCourse } = kind
  const auth = useAuthStore()
  const values = reactive(startValues(isCourse))
  const people = useOrderPeople(values, kind)
  const goods = useOrderGoods(values, kind)
  const price = usePricingChain(values, kind, goods)

  const store = auth.isBrandSystem ? undefined : { id: auth.storeId, name: auth.currentStore?.name }
  const depositRule = useDepositRule(values)
  if (action === 'deposit') {
    values.receiverStoreId = store?.id ?? ''
    depositRule.load()
  }

  async function chooseMember(userId?: Id) {
    const isSame = !!userId && [values.userId, people.member.lostId].some((id) => isSameId(id, userId))
    if ((values.cardId || goods.held.lostId) && !isSame) chooseHeld()
    await people.chooseMember(userId)
  }

  async function chooseHeld(id?: Id) {
    const found = await goods.chooseHeld(id)
    if (!found && id) return
    values.inputRefundAmount = calcDecimal(found ? goods.heldValue.value : 0, 100, '/')
    values.deditAmount = 0
    values.serviceFee = 0
  }

  /** What goes back to the member, in fen. */
  const refundAmount = computed(() => {
    if (isCourse) return Math.max(0, goods.heldValue.value - yuanToFen(values.serviceFee))
    return Math.max(0, yuanToFen(values.inputRefundAmount) - yuanToFen(values.deditAmount))
  })

  const payAmount = computed(() => {
    if (action === 'cancel') return 0
    if (action === 'deposit') return yuanToFen(values.orderAmount)
    if (action === 'transfer') return values.haveTransferAmount === YesNo.YES ? yuanToFen(values.transferAmount) : 0
    return price.price.value.payAmount
  })

  const areGoodsLoading = computed(() => goods.held.isLoading || goods.product.isLoading)
  const isLoading = computed(
    () =>
      areGoodsLoading.value ||
      (values.deduction === 'deposit' && price.deposit.state === 'loading') ||
      [people.member, people.receiver, depositRule].some((record) => record.isLoading),
  )

  if (context.userId) {
    chooseMember(context.userId)
    if (context.cardId && action !== 'buy' && action !== 'deposit') chooseHeld(context.cardId)
  }

  return reactive({
    kind,
    values,
    store,
    ...people,
    ...goods,
    ...price,
    chooseMember,
    chooseHeld,
    depositRule,
    refundAmount,
    payAmount,
    areGoodsLoading,
    isLoading,
  })
}

export type OrderForm = ReturnType<typeof useOrderForm>
