import { formatFenPlainOrDash } from '@/utils/display-text'
import CouponField from '../components/fields/CouponField.vue'
import PayAmountField from '../components/fields/PayAmountField.vue'
import { amount, fact, lost, money, part, type Lines } from './lines'
import type { OrderForm } from './order-form'

/** From the list price to what the member pays. */
export function priceLines(order: OrderForm): Lines {
  const { kind, values } = order
  return [
    money('originPrice', '原价', () => order.originPrice, 'quiet'),
    money('salePrice', '售价', () => order.salePrice),
    amount('manualAmount', '人工调价金额', {
      get max() {
        return order.awaitsPrice ? undefined : order.salePrice / 100
      },
      placeholder: '请输入调价金额',
    }),
    {
      type: 'radio',
      prop: 'deduction',
      label: '抵扣方式',
      options: [
        { label: '不使用', value: 'none' },
        { label: '代金券', value: 'coupon', disabled: !order.canUseCoupon },
        { label: '定金', value: 'deposit', disabled: !order.canUseDeposit },
      ],
    },
    order.deposit.state === 'failed' && lost('deposit', '定金可用余额', order.deposit.retry),
    values.deduction === 'coupon' && part('userCouponId', '代金券抵扣', CouponField, order),
    values.deduction === 'deposit' &&
      fact('depositAmount', '定金抵扣', () => ({
        text: `￥${formatFenPlainOrDash(order.price.depositAmount)} (定金可用余额￥${formatFenPlainOrDash(order.balance)})`,
      })),
    money('orderAmount', '成交价', () => order.price.orderAmount, 'strong'),
    kind.action === 'upgrade' &&
      order.heldValue > 0 &&
      (kind.isCourse
        ? money('residual', '原私教课剩余价值', () => order.heldValue)
        : money('residual', '剩余价值抵扣', () => order.price.residualAmount)),
    part('payAmount', '实际付款金额', PayAmountField, order, { className: ['is-total'] }),
  ]
}
