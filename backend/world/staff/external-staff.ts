import type { ExternalStaff } from '../../../src/api/staff/external-staff'
import type { Store } from '../../../src/api/store'
import { timeFormat } from '../clock'
import type { Tools } from '../tools'

export const postNames = ['保洁', '工程', '其它']

/** Lists filter by the store; replies name it. */
export type ExternalStaffRecord = ExternalStaff & { storeId: number }

const lines: [name: string, storeId: number, post: number][] = [
  ['胡桂香', 101, 1],
  ['马春兰', 102, 1],
  ['沈阿妹', 103, 1],
  ['郑有田', 101, 2],
  ['吕小川', 101, 3],
]

export const makeExternalStaff = ({ clock }: Tools, stores: Store[]): ExternalStaffRecord[] =>
  lines.map(([name, storeId, post], index) => ({
    id: 3001 + index,
    name,
    phone: `1000000${3001 + index}`,
    storeId,
    storeName: stores.find((store) => store.id === storeId)?.name ?? '',
    post,
    entryType: post === 1 ? [1] : [1, 2],
    createUserName: '陈嘉树',
    createTime: clock.now().subtract(200 + index * 31, 'day').format(timeFormat),
  }))
