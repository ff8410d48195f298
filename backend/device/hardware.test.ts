import { expect, test } from 'vitest'
import type { HardwareDevice, SwitchDevice } from '../../src/api/device/iot'
import type { PageResult } from '../../src/utils/request'
import { signedIn } from '../test-client'

const tooOften = 300001

test('a door opens for whoever is signed in, and not again at once', () => {
  const { world, staff, send } = signedIn()
  const [door] = send<PageResult<HardwareDevice>>('GET /iot/hardware/search', { page: 0, storeId: 101, deviceTypeId: 1 }).records
  const open = (staffId = staff!.id) =>
    send('POST /iot/hardware/control/moredian/remoteOpenDoor', { storeId: 101, staffId, deviceSn: door.deviceSn })
  expect(() => open(1007)).toThrow('只能以本人身份开门')
  expect(open()).toBe(0)
  expect(open()).toBe(tooOften)
  world.clock.set('2026-03-18 10:26:05')
  expect(open()).toBe(0)
})

test('a light keeps its place when it is switched and renamed', () => {
  const { send } = signedIn()
  const lights = () => send<PageResult<SwitchDevice>>('GET /iot/hardware/control/switch/page', { page: 0, storeId: 101 }).records
  const [, { switchId, value: before }] = lights()
  const value = before === '1' ? '0' : '1'
  send('POST /iot/hardware/control/switch', { switchId, value })
  send('POST /iot/hardware/edit/switch', { switchId, name: '瑜伽室 2' })
  expect(lights()[1]).toMatchObject({ switchId, name: '瑜伽室 2', value })
})

test("only a door's terminal has a password, and no list gives it away", () => {
  const { world, send } = signedIn()
  const password = (deviceSn: string) => send('GET /iot/modianDevice/getDevicePasswordBySn', { deviceSn, timeStamp: 1 })
  const door = world.devices.find(({ deviceTypeId }) => deviceTypeId === 1)!
  expect(password(door.deviceSn)).toMatch(/^\d{6}$/)
  expect(password('SN0')).toBeNull()
  const listed = send<PageResult<object>>('GET /iot/hardware/search', { page: 0 }).records
  expect(JSON.stringify(listed)).not.toContain(door.password)
})
