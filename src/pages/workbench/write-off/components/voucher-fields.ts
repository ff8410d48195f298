import type { PreVerifyResult, WriteOffForm } from '@/api/finance/approval'
import { GroupBuyPlatform } from '@/utils/enumerations'

const unchecked = {
  ...{ channel: GroupBuyPlatform.MEITUAN, verifyRestriction: 1, channelProductId: '', channelProductName: '' },
  ...{ spuId: '', spuName: '', skuId: '', skuName: '' },
}

/** The product that the check found behind a code. A code may also go unchecked. */
export function voucherFields(voucher?: PreVerifyResult): Partial<WriteOffForm> & Pick<WriteOffForm, 'channel' | 'verifyRestriction'> {
  if (!voucher) return unchecked
  const { channel, verifyRestriction, price, spuId, spuName, skuId, skuName, cardTag, douyinEncryptedCode } = voucher
  return {
    ...{ channel, verifyRestriction, price, spuId, spuName, skuId, skuName, cardTag },
    channelProductId: voucher.outProductId,
    channelProductName: voucher.outProductName,
    ...(channel === GroupBuyPlatform.DOUYIN && { douyinEncryptedCode }),
  }
}
