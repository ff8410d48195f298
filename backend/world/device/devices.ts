import type { HardwareDevice, SwitchDevice } from '../../../src/api/device/iot'
import type { Store } from '../../../src/api/store'
import { timeFormat } from '../clock'
import { dictionaries } from '../dictionaries'
import { Random } from '../random'
import type { Tools } from '../tools'

/** Codes of the dictionary of devices. */
const [door, camera, fitness, network, switchPanel] = [1, 2, 3, 4, 5]

/** Lists filter by the store; replies name it. */
export interface Device extends HardwareDevice {
  deviceSn: string
  storeId: number
  /** Of the terminal's own menu; only doors have one. */
  password?: string
  /** When somebody last opened it from afar, in milliseconds. */
  openedAt?: number
}

export type Light = SwitchDevice & { storeId: number }

export interface DeviceRecords {
  devices: Device[]
  lights: Light[]
}

const inEachStore: [name: string, type: number][] = [
  ['一楼正门面板机', door],
  ['泳池入口面板机', door],
  ['泳池东侧摄像头', camera],
  ['前厅摄像头', camera],
  ['跑步机07号', fitness],
  ['前台网关', network],
  ['力量区灯控', switchPanel],
]

const rooms = ['力量区', '有氧区', '团课教室A', '瑜伽室', '私教工作室', '泳池', '更衣室走廊', '前厅']

/** Every store in service has a device of each kind, and lights of which some are on. */
export function makeDevices({ clock }: Pick<Tools, 'clock'>, stores: Store[]): DeviceRecords {
  const random = new Random(12)
  const open = stores.filter(({ status }) => status === 1)
  return {
    devices: open.flatMap((store) =>
      inEachStore.map(([deviceName, deviceTypeId], index): Device => {
        const id = store.id * 100 + index
        return {
          id,
          deviceName,
          deviceTypeId,
          deviceTypeName: dictionaries.iot_device_type[deviceTypeId - 1].name,
          deviceSn: `SN${id}`,
          deviceModelId: deviceTypeId * 10,
          createTime: clock.now().subtract(random.whole(20 * 1440, 400 * 1440), 'minute').format(timeFormat),
          storeId: store.id,
          storeName: store.name,
          ...(deviceTypeId === door && { password: String(random.whole(100000, 999999)) }),
        }
      }),
    ),
    lights: open.flatMap((store) =>
      rooms.map((name, index) => ({ switchId: store.id * 100 + index, name, value: random.chance(0.6) ? '1' : '0', storeId: store.id })),
    ),
  }
}
