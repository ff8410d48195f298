import { computed, shallowRef, watch } from 'vue'
import type { MemberCoupon } from '@/api/marketing/coupon'
import { memberApi } from '@/api/member'
import { useDependentRecord } from '@/hooks/use-dependent-list'
import { AccountType, CardType, PaymentSupport } from '@/utils/enumerations'
import { yuanToFen } from '@/utils/money'
import { priceOf, settle } from '@/utils/order-prices'
import type { OrderFormKind } from './order-form-kinds'
import type { OrderValues } from './order-values'
import type { useOrderGoods } from './use-order-goods'

const { DEPOSIT, COUPON } = PaymentSupport
const deductible: number[] = [DEPOSIT, COUPON]

/** What a sale costs and what is taken off, in fen. */
export function usePricingChain(values: OrderValues, { action, isCourse }: OrderFormKind, goods: ReturnType<typeof useOrderGoods>) {
  const { product, card, course, heldValue, isByLesson } = goods
  const isTrial = computed(() => goods.goods.value?.cardType === CardType.TRIAL)
  /** The price of another product is still to come: what was taken off stays until then. */
  const awaitsPrice = computed(() => product.isLoading || !!product.lostId)
  const support = computed(() => (isCourse && !awaitsPrice.value ? (course.value?.paymentSupport ?? []) : deductible))

  const total = (price?: number) => {
    if (!isCourse) return priceOf(values.buyCount ?? 0, price, card.value?.useCount)
    return priceOf(isByLesson.value && !isTrial.value ? (values.buyCount ?? 0) : 1, price)
  }
  const originPrice = computed(() => total(product.data?.originPrice))
  const salePrice = computed(() => total(product.data?.salePrice))

  const deposit = useDependentRecord(
    () => !!values.userId && ['buy', 'renew', 'upgrade'].includes(action) && { userId: values.userId, accountType: AccountType.DEPOSIT },
    (data) => memberApi.memberUserBalance({ data }),
  )
  /** The member's free deposit. */
  const balance = computed(() => deposit.data?.availableBalance ?? 0)
  const coupon = shallowRef<MemberCoupon>()
  const canUseCoupon = computed(() => !!values.userId && !!product.data && !isTrial.value && support.value.includes(COUPON))
  const canUseDeposit = computed(() => !isTrial.value && support.value.includes(DEPOSIT) && balance.value > 0)

  const price = computed(() =>
    settle(salePrice.value, {
      manual: yuanToFen(values.manualAmount),
      coupon: coupon.value?.amount,
      residual: action === 'upgrade' ? heldValue.value : 0,
      deposit: values.deduction === 'deposit' ? balance.value : 0,
    }),
  )

  function chooseCoupon(chosen?: MemberCoupon) {
    coupon.value = chosen
    values.deduction = chosen ? 'coupon' : 'none'
  }

  watch(
    () => values.deduction,
    (deduction) => deduction !== 'coupon' && (coupon.value = undefined),
  )
  // A coupon was chosen for exactly this member, product and price.
  watch([() => values.userId, () => product.data, () => values.buyCount, () => values.manualAmount], () => {
    if (coupon.value) chooseCoupon()
  })
  // A deposit stays chosen while that of another member is on its way.
  watch([canUseCoupon, () => canUseDeposit.value || deposit.state === 'loading'], ([mayCoupon, mayDeposit]) => {
    const { deduction } = values
    if ((deduction === 'coupon' && !mayCoupon) || (deduction === 'deposit' && !mayDeposit)) chooseCoupon()
  })

  return { originPrice, salePrice, awaitsPrice, price, deposit, balance, coupon, canUseCoupon, canUseDeposit, chooseCoupon }
}
