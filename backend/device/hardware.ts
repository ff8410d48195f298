import { endpoint, type Requests } from '../endpoint'
import { id, maybe, number, paging, text, whole } from '../fields'
import { holdsText, isWithin, matches, pageOf } from '../lists'
import { Refusal } from '../refusal'
import type { World } from '../world/world'

/** A door that is asked again sooner stays shut. */
const pause = 5000
const tooOften = 300001

function lightOf(world: World, switchId: number) {
  const light = world.lights.find((one) => one.switchId === switchId)
  if (!light) throw new Refusal('开关不存在')
  return light
}

export const hardwareRequests = {
  'GET /iot/hardware/search': endpoint(
    {
      ...paging,
      storeId: maybe(id),
      deviceTypeId: maybe(whole),
      deviceName: maybe(text),
      createStartTime: maybe(text),
      createEndTime: maybe(text),
      supplierCode: maybe(text),
    },
    ({ storeId, deviceTypeId, deviceName, createStartTime, createEndTime, supplierCode: _, ...order }, { world }) => {
      const rows = world.devices.filter(
        (device) =>
          matches(device, { storeId, deviceTypeId }) &&
          holdsText(device.deviceName, deviceName) &&
          isWithin(device.createTime, createStartTime, createEndTime),
      )
      const page = pageOf(rows, order)
      return { ...page, records: page.records.map(({ password: _, openedAt: __, ...device }) => device) }
    },
  ),

  'POST /iot/hardware/edit': endpoint(
    { id, deviceName: text, deviceModelId: maybe(id), deviceSn: maybe(text) },
    ({ id: deviceId, deviceName }, { world }) => {
      const device = world.devices.find((one) => one.id === deviceId)
      if (!device) throw new Refusal('设备不存在')
      if (!deviceName.trim()) throw new Refusal('设备名称不能为空')
      device.deviceName = deviceName
    },
  ),

  'GET /iot/hardware/control/switch/page': endpoint({ ...paging, storeId: maybe(id) }, ({ storeId, ...order }, { world }) =>
    pageOf(
      world.lights.filter((light) => matches(light, { storeId })),
      { ...order, sort: 'switch_id,asc' },
    ),
  ),

  'POST /iot/hardware/control/switch': endpoint({ switchId: id, value: text }, ({ switchId, value }, { world }) => {
    if (!['0', '1'].includes(value)) throw new Refusal('开关只能开启或关闭')
    lightOf(world, switchId).value = value
  }),

  'POST /iot/hardware/edit/switch': endpoint({ switchId: id, name: text }, ({ switchId, name }, { world }) => {
    if (!name.trim()) throw new Refusal('设备名称不能为空')
    lightOf(world, switchId).name = name
  }),

  'POST /iot/hardware/control/moredian/remoteOpenDoor': endpoint(
    { storeId: id, staffId: id, deviceSn: text },
    ({ storeId, staffId, deviceSn }, { world, staff }) => {
      if (staffId !== staff.id) throw new Refusal('只能以本人身份开门')
      const door = world.devices.find((device) => device.password && device.deviceSn === deviceSn && device.storeId === storeId)
      if (!door) throw new Refusal('本店没有这台面板机')
      const now = world.clock.now().valueOf()
      if (now - (door.openedAt ?? 0) < pause) return tooOften
      door.openedAt = now
      return 0
    },
  ),

  'GET /iot/modianDevice/getDevicePasswordBySn': endpoint(
    { deviceSn: text, timeStamp: number },
    ({ deviceSn }, { world }) => world.devices.find((device) => device.deviceSn === deviceSn)?.password,
  ),
} satisfies Requests
