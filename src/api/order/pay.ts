import { requestGet, requestPost, type RequestOptions } from '@/utils/request'

type PayRequest<Data> = Partial<RequestOptions> & { data: Data }
interface OrderNo {
  orderNo: string
}

/** Takes the payment of an order that was just made. */
export const payApi = {
  /** With the pay code that was scanned from the member's phone. */
  bscPay: (options: PayRequest<OrderNo & { dynamicCode: string }>) => requestPost({ url: '/pay/bscPay', ...options }),
  /** Whether it is paid, as NoYes, and its OrderStatus. */
  queryPayment: (options: PayRequest<OrderNo>) =>
    requestGet<{ isSuccessPay: number; status: number } | null>({ url: '/pay/query', ...options }),
  orderPayOffline: (options: PayRequest<OrderNo>) => requestPost({ url: '/pay/payOffline', ...options }),
  /** For an order that leaves nothing to pay. */
  orderPayWithNoCash: (options: PayRequest<OrderNo>) => requestPost({ url: '/pay/payWithNoCash', ...options }),
  /** Development and test only: pretends that the member has paid, at finishTime. */
  updateStatus: (options: PayRequest<OrderNo & { payStatus: 2; chargeFee: number; finishTime: string }>) =>
    requestPost({ url: '/pay/updateStatus', ...options }),
}
