import { OrderCategory } from '@/utils/enumerations'
import { activeEnv } from '@/utils/environment'
import { joinUrl } from '@/utils/request'

interface Payee {
  orderNo?: string
  tenantId?: number | string
  /** The account that takes the payment. */
  operatorId?: number | string
}

/** The page on which a member pays an order with their own phone. */
export function webPayLink({ orderNo = '', tenantId = '', operatorId = '' }: Payee, now = Date.now()) {
  const values = {
    orderCategory: OrderCategory.ORDER,
    tenantId,
    operatorId,
    client: 2,
    sysType: 2,
    orderNo,
    mode: activeEnv.apiEnv === 'dev' ? 'development' : 'test',
    t: now,
  }
  const query = Object.entries(values).map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
  return `${joinUrl('/min/pay.html', 'saasUrl')}?${query.join('&')}`
}
