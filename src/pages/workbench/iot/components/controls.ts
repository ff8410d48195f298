import { iotApi } from '@/api/device/iot'
import { useAuthStore } from '@/store/modules/auth.store'
import { log } from '@/utils/log'
import { explainFailure } from '@/utils/request'

const askedTooOften = 300001

const explain = (failure: unknown) => {
  log('error', 'controls', '操控设备失败:', failure)
  explainFailure(failure)
}

/** Opens a door of the store worked in, and says how it went. */
export async function openDoor(deviceSn: string) {
  const { storeId, staffId } = useAuthStore()
  try {
    const { data } = await iotApi.openDoor({ storeId, staffId, deviceSn })
    if (data === askedTooOften)
      uni.showModal({ title: '温馨提示', content: '操作过于频繁，请稍后操作', showCancel: false, confirmText: '知道了' })
    else uni.showToast({ title: '开门成功', icon: 'success' })
  } catch (failure) {
    explain(failure)
  }
}

/** Whether the light is now as it was asked to be; why it isn't has been said. */
export async function switchLight(switchId: number | string, isOn: boolean) {
  try {
    await iotApi.controlSwitchDevice({ switchId, value: isOn ? '1' : '0' })
    return true
  } catch (failure) {
    explain(failure)
    return false
  }
}
