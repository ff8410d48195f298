import type { PreVerifyResult, WriteOffForm } from '@/api/finance/approval'

const douyin = 2
const unchecked = { channel: 1, verifyRestriction: 1 }

/** The product that the check found behind a code. A code may also go unchecked. */
export function voucherFields(voucher?: PreVerifyResult): Partial<WriteOffForm> & typeof unchecked {
  if (!voucher) return unchecked
  const { outProductId, outProductName, expireTime: _, douyinEncryptedCode, ...product } = voucher
  return {
    ...product,
    channelProductId: outProductId,
    channelProductName: outProductName,
    ...(voucher.channel === douyin && { douyinEncryptedCode }),
  }
}
