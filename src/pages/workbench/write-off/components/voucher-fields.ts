import type { PreVerifyResult, WriteOffForm } from '@/api/finance/approval'
import { GroupBuyPlatform } from '@/utils/enumerations'

const unchecked = { channel: GroupBuyPlatform.MEITUAN, verifyRestriction: 1 }

/** The product that the check found behind a code. A code may also go unchecked. */
export function voucherFields(voucher?: PreVerifyResult): Partial<WriteOffForm> & typeof unchecked {
  if (!voucher) return unchecked
  const { outProductId, outProductName, expireTime: _, douyinEncryptedCode, ...product } = voucher
  return {
    ...product,
    channelProductId: outProductId,
    channelProductName: outProductName,
    ...(voucher.channel === GroupBuyPlatform.DOUYIN && { douyinEncryptedCode }),
  }
}
