import { reactive } from 'vue'
import { brandApi } from '@/api/brand'
import { ConfigValueUtil } from '@/utils/config-value'
import { calcDecimal } from '@/utils/decimal'
import { log } from '@/utils/log'
import type { OrderValues } from './order-values'

const adjustable = 1

/** What the brand takes as a deposit, in yuan, and whether staff may take another amount. */
export function useDepositRule(values: OrderValues) {
  const rule = reactive({ amount: undefined as number | undefined, isAdjustable: false, isLoading: false, hasFailed: false, load })

  async function load() {
    Object.assign(rule, { isLoading: true, hasFailed: false })
    try {
      const { data } = await brandApi.getBrandConfig({ category: 'deposit' })
      const settingOf = (code: string) => ConfigValueUtil.safeParse(data?.[code]?.value) as Record<string, unknown> | undefined
      const fen = settingOf('deposit_value')?.amount
      if (typeof fen === 'number') values.orderAmount = rule.amount = calcDecimal(fen, 100, '/')
      rule.isAdjustable = settingOf('allow_adjust')?.adjustable === adjustable
    } catch (error) {
      rule.hasFailed = true
      log('error', 'order', '获取定金设置失败:', error) // the request has said why
    }
    rule.isLoading = false
  }

  return rule
}
