import type { Store } from '../../src/api/store'
import { dayFormat, timeFormat } from './clock'
import type { Tools } from './tools'

/** id, name, district, address, latitude, longitude. */
const storeLines = [
  [101, '湖滨店', '330102', '云澜路18号', 30.2536, 120.1645],
  [102, '城西店', '330106', '文汐巷66号', 30.2874, 120.1067],
  [103, '滨江店', '330108', '江晖里9号', 30.2081, 120.2116],
  [104, '萧山旧店', '330109', '旧渡口31号', 30.1856, 120.2643],
] as const

/** Square metres by store: the ranking by floor area reads them. */
export const floorAreas: Record<number, number> = { 101: 2400, 102: 1350, 103: 3200, 104: 800 }

/** The one whose use of the system has run out. */
const expiredStore = 104

export function makeStores({ clock, files }: Tools): Store[] {
  const now = clock.now()
  return storeLines.map(([id, name, districtCode, address, latitude, longitude], index) => {
    const isExpired = id === expiredStore
    const remainDays = isExpired ? 0 : 120 + index * 85
    return {
      id,
      name,
      status: isExpired ? 2 : 1,
      districtCode,
      provinceCode: `${districtCode.slice(0, 2)}0000`,
      cityCode: `${districtCode.slice(0, 4)}00`,
      address,
      latitude,
      longitude,
      servicePhone: `1000000${id}0`,
      frontPhoto: files.room(index),
      sceneImages: [1, 2, 3].map((step) => files.room(index + step)),
      bossWxImage: files.cover('qr-code', index),
      bizStartTime: '07:00',
      bizEndTime: '22:30',
      serviceStartTime: now.subtract(2, 'year').add(index, 'month').format(dayFormat),
      serviceExpireTime: now.add(isExpired ? -40 : remainDays, 'day').format(dayFormat),
      remainDays,
      createTime: now.subtract(2, 'year').add(index, 'month').format(timeFormat),
    }
  })
}

export const storeLabels = ['24小时热水', '免费停车', '恒温泳池', '独立女性区', '私教工作室', '自助营养吧'].map((name) => ({ name }))
