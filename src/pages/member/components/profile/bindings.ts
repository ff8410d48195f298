import type { Member } from '@/api/member'
import { MemberTypeCode, SystemType } from '@/utils/enumerations'

type BindingAction = 'unbind-alipay' | 'clear-face' | 'capture-face' | 'clear-palm'

export interface Binding {
  label: string
  isOn: boolean
  text: string
  detail?: string
  action?: { key: BindingAction; text: string }
}

type Person = Partial<
  Pick<
    Member,
    | 'phone'
    | 'isAlipayBinded'
    | 'isWechatBinded'
    | 'isIdentitied'
    | 'identityRealName'
    | 'identityIdcard'
    | 'isUploadFace'
    | 'isPalm'
  >
>

const clearFace = { key: 'clear-face', text: '清除人脸' } as const
const captureFace = { key: 'capture-face', text: '录入人脸' } as const

/** Unknown is neither: then nothing is offered. */
function faceAction(isUploadFace?: number | null) {
  if (isUploadFace === 1) return clearFace
  return isUploadFace === 0 ? captureFace : undefined
}

/** Which apps and devices know the person. A lead enters no gate. */
export function bindings(person: Person, { memberType, systemType }: { memberType: number; systemType?: number }): Binding[] {
  const app = (label: string, isOn: boolean): Binding => ({
    label,
    isOn,
    text: isOn ? '已绑定' : '未绑定',
    detail: isOn ? `绑定手机号码：${person.phone || '--'}` : undefined,
  })
  const apps = [app('支付宝', person.isAlipayBinded === 1), app('微信', person.isWechatBinded === 1)]
  if (apps[0].isOn) apps[0].action = { key: 'unbind-alipay', text: '取消绑定' }
  if (memberType === MemberTypeCode.MEMBER) return apps

  const [isIdentified, hasFace, hasPalm] = [person.isIdentitied === 1, person.isUploadFace === 1, person.isPalm === 1]
  return [
    ...apps,
    {
      label: '实名认证',
      isOn: isIdentified,
      text: `${person.identityRealName || '--'} ${isIdentified ? '已实名' : '未实名'}`,
      detail: isIdentified ? `证件号：${person.identityIdcard || '--'}` : undefined,
    },
    {
      label: '人脸信息',
      isOn: hasFace,
      text: hasFace ? '已录入人脸' : '未录入人脸',
      action: systemType === SystemType.STORE ? faceAction(person.isUploadFace) : undefined,
    },
    {
      label: '掌纹信息',
      isOn: hasPalm,
      text: hasPalm ? '已录入掌纹' : '未录入掌纹',
      action: hasPalm ? { key: 'clear-palm', text: '清除掌纹' } : undefined,
    },
  ]
}
