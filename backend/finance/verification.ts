import type { PreVerifyResult, WriteOffRecord } from '../../src/api/finance/verification'
import { GroupBuyPlatform, WriteOffStatus } from '../../src/utils/enumerations/finance'
import { phonePattern } from '../../src/utils/patterns'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, list, maybe, number, paging, record, text, whole } from '../fields'
import { holdsText, isOneOf, isWithin, matches, showPage } from '../lists'
import { tagsOf } from '../member/rows'
import { personOf, storeName } from '../names'
import { Refusal } from '../refusal'
import { clubTime } from '../world/clock'
import { redeem, voucherOf, type Voucher } from '../world/finance/vouchers'
import { addPerson } from '../world/member/records'
import type { Order } from '../world/order/sales'
import type { World } from '../world/world'

const [fromMeituan, fromDouyin] = [4, 5]

const cardOf = (world: World, { spuId }: Pick<Order, 'spuId'>) => world.cardProducts.find((card) => card.spuId === spuId)

function showWriteOff(world: World, order: Order): WriteOffRecord {
  const { id: writeOffId, code, productName, verifyChannel } = order.voucher!
  const person = personOf(world, order.userId)
  const card = cardOf(world, order)
  return {
    id: writeOffId,
    receiptCode: code,
    verifyStatus: WriteOffStatus.DONE,
    verifyTime: order.createTime,
    storeName: storeName(world, order.receiverStoreId) ?? '',
    verifyAmount: order.payAmount,
    // Orders count the club itself as the first channel.
    channel: order.channel - 1,
    channelProductName: productName,
    spuName: order.spuName,
    cardTagName: card?.cardTagName,
    productSnapshot: JSON.stringify({ spuName: order.spuName, cardTagName: card?.cardTagName }),
    verifyChannel,
    userId: order.userId,
    name: person?.name,
    phone: person?.phone,
    photo: person?.photo,
    userTypes: tagsOf(world, person?.typeTagIds ?? []).map(({ name }) => ({ name })),
  }
}

function showVoucher(world: World, voucher: Voucher): PreVerifyResult {
  const card = cardOf(world, voucher)!
  return {
    outProductId: voucher.outProductId,
    outProductName: voucher.outProductName,
    expireTime: voucher.expireTime,
    channel: voucher.channel,
    price: voucher.price,
    spuId: card.spuId,
    skuId: card.skuId,
    spuName: card.spuName,
    skuName: card.skuName,
    cardTag: card.cardTag,
    verifyRestriction: 0,
    douyinEncryptedCode: voucher.channel === GroupBuyPlatform.DOUYIN ? `dy-${voucher.code}` : undefined,
  }
}

export const verificationRequests = {
  'GET /verification/search/page': endpoint(
    {
      ...paging,
      storeIds: maybe(ids),
      receiptCode: maybe(text),
      channelProductName: maybe(text),
      channel: maybe(whole),
      userId: maybe(id),
      verifyChannel: maybe(whole),
      cardTag: maybe(id),
      spuName: maybe(text),
      userTagId: maybe(id),
      verifyBeginTime: maybe(text),
      verifyEndTime: maybe(text),
    },
    ({ storeIds, channel, userId, verifyChannel, cardTag, userTagId, ...take }, { world }) => {
      const rows = world.orders.filter(
        (order) =>
          order.voucher &&
          matches(order, { userId, channel: channel && channel + 1 }) &&
          matches(order.voucher, { verifyChannel }) &&
          isOneOf(order.receiverStoreId, storeIds) &&
          (!cardTag || cardOf(world, order)?.cardTag === cardTag) &&
          (!userTagId || personOf(world, order.userId)?.typeTagIds.includes(userTagId)) &&
          holdsText(order.voucher.code, take.receiptCode) &&
          holdsText(order.voucher.productName, take.channelProductName) &&
          holdsText(order.spuName, take.spuName) &&
          isWithin(order.createTime, take.verifyBeginTime, take.verifyEndTime),
      )
      return showPage(
        rows,
        take,
        ({ createTime }) => createTime,
        (order) => showWriteOff(world, order),
      )
    },
  ),
  'GET /verification/search/detail': endpoint({ id }, (take, { world }) => {
    const order = world.orders.find(({ voucher }) => voucher?.id === take.id)
    return order && showWriteOff(world, order)
  }),

  'POST /verification/verify/preVerify': endpoint(
    { storeId: id, platformVerificationCode: text },
    ({ platformVerificationCode }, { world }) => showVoucher(world, voucherOf(world, platformVerificationCode)),
  ),
  'POST /verification/verify': endpoint(
    {
      storeId: id,
      storeName: text,
      receiptCode: text,
      phone: text,
      verifyChannel: whole,
      // Product and price are those of the code, whatever the form says.
      channelProductId: maybe(text),
      channelProductName: maybe(text),
      channel: maybe(whole),
      price: maybe(number),
      spuId: maybe(text),
      skuId: maybe(text),
      spuName: maybe(text),
      skuName: maybe(text),
      cardTag: maybe(text),
      verifyRestriction: maybe(whole),
      douyinEncryptedCode: maybe(text),
      userId: maybe(id),
      userTypes: maybe(list(record({ id: maybe(id), name: text }))),
      name: text,
      gender: maybe(whole),
      birthday: maybe(text),
      staffId: maybe(id),
      staffName: maybe(text),
    },
    ({ storeId, receiptCode, phone, verifyChannel, userId, name, gender, birthday, staffId }, { world, staff }) => {
      const voucher = voucherOf(world, receiptCode)
      if (!phonePattern.test(phone)) throw new Refusal('手机号格式不正确')
      const known = userId ? personOf(world, userId) : world.members.find((person) => person.phone === phone)
      if (userId && !known) throw new Refusal('会员不存在')
      const person =
        known ??
        addPerson(world, {
          name,
          phone,
          gender: gender ?? 1,
          // The date picker gives milliseconds.
          birthday: birthday && (Number(birthday) ? clubTime(Number(birthday)) : birthday).slice(0, 10),
          storeId,
          staffId: staffId ?? 0,
          sourceId: voucher.channel === GroupBuyPlatform.DOUYIN ? fromDouyin : fromMeituan,
          createTime: world.clock.time(),
        })
      redeem(world, voucher, person, { storeId, createUser: staff.operatorId, time: world.clock.time(), verifyChannel })
    },
  ),
} satisfies Requests
