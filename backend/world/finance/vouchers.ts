import type { CardProduct } from '../../../src/api/business'
import { GroupBuyPlatform, PayChannel, PaymentType, VerifyChannel } from '../../../src/utils/enumerations/finance'
import { OrderBizType, OrderStatus, PaymentOrderType } from '../../../src/utils/enumerations/order'
import { ActivationType, CardKind } from '../../../src/utils/enumerations/product'
import { Refusal } from '../../refusal'
import { addDays } from '../clock'
import { isLead, type Person } from '../member/records'
import { pastTimes } from '../member/times'
import { bringIntoForce } from '../order/in-force'
import { placeOrder } from '../order/orders'
import type { Order, SaleWorld } from '../order/sales'
import type { Tools } from '../tools'

/** Sold by a group-buy platform, good for one redemption. */
export interface Voucher {
  code: string
  /** GroupBuyPlatform. */
  channel: number
  outProductId: number
  outProductName: string
  /** Fen. */
  price: number
  spuId: number
  expireTime: string
  isRedeemed: boolean
}

const redeemed = 3
/** PaymentType and PayChannel of what each platform has collected. */
const payWays: Record<number, number> = { [GroupBuyPlatform.MEITUAN]: PaymentType.MEITUAN, [GroupBuyPlatform.DOUYIN]: PaymentType.DOUYIN }
const payChannels: Record<number, number> = { [GroupBuyPlatform.MEITUAN]: PayChannel.MEITUAN, [GroupBuyPlatform.DOUYIN]: PayChannel.DOUYIN }

/** What the platforms sell: their name, price in yuan, the club's own product. */
const offers = [
  ['【新客专享】7天不限次健身体验', 19.9, 2013],
  ['单次健身体验（含团课）', 9.9, 2014],
  ['30天健身月卡，三店通用', 358, 2004],
] as const

const voucherFor = (number: number, today: string): Voucher => {
  const [outProductName, yuan, spuId] = offers[number % offers.length]
  return {
    code: String(700_000_000_000 + number),
    channel: number % 2 ? GroupBuyPlatform.MEITUAN : GroupBuyPlatform.DOUYIN,
    outProductId: 880_000 + spuId,
    outProductName,
    price: Math.round(yuan * 100),
    spuId,
    expireTime: `${addDays(today, 60)} 23:59:59`,
    isRedeemed: false,
  }
}

const stock = 20
export const makeVouchers = ({ clock }: Tools) =>
  Array.from({ length: stock }, (_, index) => voucherFor(index + 1, clock.day()))

export function voucherOf({ vouchers, clock }: { vouchers: Voucher[] } & Pick<Tools, 'clock'>, code: string) {
  const voucher = vouchers.find((entry) => entry.code === code)
  if (!voucher) throw new Refusal('没有查到该团购券')
  if (voucher.isRedeemed) throw new Refusal('该团购券已核销')
  if (voucher.expireTime < clock.time()) throw new Refusal('该团购券已过期')
  return voucher
}

interface Redemption {
  storeId: number
  createUser: number
  time: string
  verifyChannel?: number
  /** What the platform keeps; new ones are free. */
  fee?: number
}

/** The person holds the product as after a purchase: paid to the platform, without a contract. */
export function redeem(
  world: SaleWorld,
  voucher: Voucher,
  { userId, staffId, coachId }: Person,
  { storeId, createUser, time, verifyChannel = VerifyChannel.ON_SITE, fee = 0 }: Redemption,
): Order {
  const {
    useCount,
    donateCount,
    validDays = 0,
    cardKind,
    spuName,
  } = world.cardProducts.find(({ spuId }) => spuId === voucher.spuId) as CardProduct
  voucher.isRedeemed = true
  const order = placeOrder(world, {
    orderType: PaymentOrderType.CARD_OR_COURSE,
    sourceType: redeemed,
    bizType: OrderBizType.BUY,
    userId,
    staffId,
    coachId,
    createUser,
    receiverStoreId: storeId,
    performanceStoreId: storeId,
    performanceOwnerId: staffId,
    cardCategory: '0101',
    spuId: voucher.spuId,
    spuName,
    originPrice: voucher.price,
    salePrice: voucher.price,
    manualAmount: 0,
    couponAmount: 0,
    orderAmount: voucher.price,
    depositAmount: 0,
    payAmount: voucher.price,
    terms: {
      buyCount: useCount,
      donateCount,
      validDays: cardKind === CardKind.PERIOD ? useCount + donateCount : validDays,
      activeType: ActivationType.AT_ONCE,
      trialSpuIds: [],
    },
    voucher: { id: 90_000 + world.orders.length, code: voucher.code, productName: voucher.outProductName, verifyChannel },
    createTime: time,
  })
  Object.assign(order, {
    status: OrderStatus.PAID,
    channel: payChannels[voucher.channel],
    paymentType: payWays[voucher.channel],
    payTime: time,
    completeTime: time,
    serviceAmount: fee,
    business: undefined,
  })
  bringIntoForce(world, order, time)
  return order
}

/** Newcomers of the last weeks who had bought their first visits outside. */
export function redeemSome(tools: Tools, world: SaleWorld) {
  const timeOn = pastTimes(tools)
  const today = tools.clock.day()
  const buyers = world.members.filter((person, index) => isLead(person) && person.storeId && index % 8 === 5).slice(-30)
  buyers.forEach((person, index) => {
    const voucher = voucherFor(stock + 1 + index, today)
    const time = timeOn(addDays(today, -Math.floor((buyers.length - index) * 1.5)))
    redeem(world, voucher, person, {
      storeId: person.storeId,
      createUser: 5020,
      time,
      verifyChannel: index % 3 ? VerifyChannel.ON_SITE : VerifyChannel.MEMBER_APP,
      fee: Math.round(voucher.price * 0.06),
    })
  })
}
