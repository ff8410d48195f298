import { addDays } from '../clock'
import type { Tools } from '../tools'

/** Contract tickets are counted in hundredths. */
export interface EsignAccount {
  /** None before it is opened. */
  id?: number
  storeId: number
  /** Legal entity. */
  orgName?: string
  /** EsignActivateStatus. */
  activateStatus: number
  ticketCount: number
}

interface TicketMovement {
  ticketsCount: number
  createTime: string
}
export type TicketTopUp = TicketMovement & { storeId: number; afterCount: number }
export type TicketUse = TicketMovement & { storeId: number; afterCount: number; type: number; orderNo: string }
export type TicketTransfer = TicketMovement & { fromStoreId: number; toStoreId: number; createUser: number }

export interface EsignRecords {
  esignAccounts: EsignAccount[]
  ticketTopUps: TicketTopUp[]
  ticketUses: TicketUse[]
  ticketTransfers: TicketTransfer[]
}

const perSignature = 100
const signing = 3
const [waiting, open] = [1, 3]
/** From the first store to the second. */
const moved = 1_000

/** What each store has left now; the last one has no account yet. */
const accounts = [
  { storeId: 101, id: 301, orgName: '杭州澜山湖滨健身有限公司', ticketCount: 45_200 },
  { storeId: 102, id: 302, orgName: '杭州澜山城西健身有限公司', ticketCount: 1_500 },
  { storeId: 103, id: 303, orgName: '杭州澜山滨江健身有限公司', ticketCount: 0 },
]

interface OnlineSignature {
  orderNo: string
  storeId: number
  time: string
}

/** The stores' accounts, and how their tickets came and went within the last year. */
export function makeEsign({ clock }: Tools, signatures: OnlineSignature[]): EsignRecords {
  const ago = (days: number) => `${addDays(clock.day(), -days)} 11:20:00`
  const recent = signatures.filter(({ time }) => time > ago(360))
  const records: EsignRecords = {
    esignAccounts: [
      ...accounts.map((account) => ({ ...account, activateStatus: open })),
      { storeId: 104, activateStatus: waiting, ticketCount: 0 },
    ],
    ticketTopUps: [],
    ticketUses: [],
    ticketTransfers: [{ fromStoreId: 101, toStoreId: 102, ticketsCount: moved, createTime: ago(361), createUser: 5001 }],
  }
  for (const { storeId, ticketCount } of accounts) {
    const own = recent.filter((signature) => signature.storeId === storeId)
    const begin = ticketCount + own.length * perSignature
    const bought = begin + (storeId === 101 ? moved : storeId === 102 ? -moved : 0)
    if (bought) records.ticketTopUps.push({ storeId, ticketsCount: bought, afterCount: bought, createTime: ago(362) })
    own.forEach(({ orderNo, time }, index) =>
      records.ticketUses.push({
        type: signing,
        orderNo,
        storeId,
        ticketsCount: perSignature,
        afterCount: begin - perSignature * (index + 1),
        createTime: time,
      }),
    )
  }
  return records
}
