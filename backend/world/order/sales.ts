import type {
  BusinessRecord,
  CardDelayRecord,
  DepositAccount,
  DepositRechargeRecord,
  DepositRefundRecord,
  DepositUseRecord,
} from '../../../src/api/business'

/** What a delay itself says; the rest of its record is the card's. */
export type CardDelay = Pick<
  CardDelayRecord,
  'id' | 'cardId' | 'delayDays' | 'expireTime' | 'delayExpireTime' | 'delayReason' | 'operatorName' | 'createTime'
>

export interface SaleRecords {
  businessRecords: BusinessRecord[]
  cardDelays: CardDelay[]
  depositAccounts: DepositAccount[]
  depositRecharges: DepositRechargeRecord[]
  depositUses: DepositUseRecord[]
  depositRefunds: DepositRefundRecord[]
}

export const makeSales = (): SaleRecords => ({
  businessRecords: [],
  cardDelays: [],
  depositAccounts: [],
  depositRecharges: [],
  depositUses: [],
  depositRefunds: [],
})
