import { expect, test } from 'vitest'
import { SystemType } from '@/utils/enumerations'
import { bindings } from './bindings'

const inStore = { memberType: 1, systemType: SystemType.STORE }
const lines = (person: Parameters<typeof bindings>[0], scope: Parameters<typeof bindings>[1] = inStore) =>
  bindings(person, scope).map(({ text, detail, action }) => [text, detail, action?.text].filter(Boolean).join(' | '))

test('what is bound says to whom and offers its removal', () => {
  const person = {
    ...{ phone: '10155550001', isAlipayBinded: 1, isWechatBinded: 1, isIdentitied: 1, identityRealName: '沈嘉宁' },
    ...{ isUploadFace: 1, isPalm: 1 },
  }
  expect(lines(person)).toEqual([
    '已绑定 | 绑定手机号码：10155550001 | 取消绑定',
    '已绑定 | 绑定手机号码：10155550001',
    '沈嘉宁 已实名 | 证件号：--',
    '已录入人脸 | 清除人脸',
    '已录入掌纹 | 清除掌纹',
  ])
})

test('what is missing; a face is entered in a store, and only when it is known to be missing', () => {
  const nothing = ['未绑定', '未绑定', '-- 未实名']
  expect(lines({ isUploadFace: 0 })).toEqual([...nothing, '未录入人脸 | 录入人脸', '未录入掌纹'])
  expect(lines({})).toEqual([...nothing, '未录入人脸', '未录入掌纹'])
  expect(lines({ isUploadFace: 1, isPalm: 1 }, { memberType: 2, systemType: SystemType.BRAND })).toEqual([
    ...nothing,
    '已录入人脸',
    '已录入掌纹 | 清除掌纹',
  ])
})

test('a lead has only the apps', () => {
  expect(lines({ isAlipayBinded: 1 }, { ...inStore, memberType: 0 })).toEqual(['已绑定 | 绑定手机号码：-- | 取消绑定', '未绑定'])
})
