/** One passage of a card member through a store's gate. */
export interface EntryRecord {
  requestNo: string
  /** The member's userId. */
  personId: number
  name: string
  phone: string
  gender: number
  photo?: string
  storeName?: string
  spuId: number
  cardName: string
  /** 1 in, 0 out. */
  inOutType: number
  /** Code in the dictionary "iot_entry_method". */
  entryMethod: string
  updateTime: string
  /** Visits taken from a count card. */
  deductionValue: number
}
