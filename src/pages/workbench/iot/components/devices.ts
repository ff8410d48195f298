import { iotApi, type DeviceQuery, type HardwareDevice } from '@/api/device/iot'
import { one, type ListDescription } from '@/components/business/use-record-list'
import type { RecordField } from '@/components/common/record-card'
import { useDictStore } from '@/store/modules/dict.store'
import { dayRange } from '@/utils/list-query'

const pictures = ['panel-machine', 'camera', 'fitness', 'network', 'switch-panel']

interface DeviceRow {
  device: HardwareDevice
  /** None for a kind of its own. */
  picture?: string
  fields: RecordField[]
}

/** Everything in the stores that reports to the back end. */
export const deviceList: ListDescription<HardwareDevice, DeviceQuery, DeviceRow> = {
  searchPlaceholder: '请输入设备名称',
  async loadOptions() {
    const types = await useDictStore().getDictListByGroup('iot_device_type')
    return types.map(({ code, name }) => ({ label: name, value: code }))
  },
  filterColumns: ({ isBrandSystem }, types) => [
    ...(isBrandSystem ? [{ key: 'storeId', title: '归属门店', type: 'selector-store', attrs: one } as const] : []),
    { key: 'deviceTypeId', title: '设备类型', type: 'radio', options: types },
    { key: 'dateRange', title: '激活时间', type: 'daterange' },
  ],
  request: iotApi.getDevicePage,
  toQuery({ keyword: deviceName, dateRange, ...filter }, { storeId = filter.storeId }) {
    const [createStartTime, createEndTime] = dayRange(dateRange)
    const period = createStartTime && createEndTime ? { createStartTime, createEndTime } : {}
    return { ...filter, ...period, deviceName, storeId, sort: 'create_time,desc' }
  },
  toRow: (device, { isBrandSystem }) => {
    const name = pictures[device.deviceTypeId - 1]
    return {
      device,
      picture: name && `/static/iot/${name}.png`,
      fields: [
        { key: 'time', label: '激活时间', value: device.createTime },
        ...(isBrandSystem ? [{ key: 'store', label: '归属门店', value: device.storeName }] : []),
      ],
    }
  },
  emptyText: '暂无智能硬件',
  pageSize: 20,
}
