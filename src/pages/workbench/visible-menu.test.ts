import { describe, expect, it } from 'vitest'
import { phone } from '@/test/uni-stub'
import { workbenchMenu } from './menu'
import { visibleMenu } from './visible-menu'

const everything = { hasPermissionByPath: () => true, hasPermissionByUrl: () => true }
const nothing = { hasPermissionByPath: () => false, hasPermissionByUrl: () => false }
const titles = (systemType: number, permissions = everything) =>
  visibleMenu(systemType, permissions).flatMap(({ tools }) => tools.map(({ title }) => title))

describe('the workbench', () => {
  it('offers each kind of system its own tools', () => {
    const all = workbenchMenu.flatMap(({ tools }) => tools.map(({ title }) => title))
    const missing = (systemType: number) => all.filter((title) => !titles(systemType).includes(title))
    const training = ['会员健康档案', '训练目标管理', '训练计划管理', '训练复盘管理', '计划模板管理', '备课管理']
    expect(missing(1)).toEqual(['排课管理', '智能硬件操控', '魔点硬件管理', ...training])
    expect(missing(2)).toEqual(['品牌组织机构', '门店组织机构', '电子签'])
  })

  it('leaves out a group without a tool', () => {
    expect(visibleMenu(2, nothing).map(({ title }) => title)).toEqual(['IOT智能硬件管理', '应用中心'])
    expect(titles(2, nothing)).toEqual(['魔点硬件管理', 'Orvessa学院'])
    expect(visibleMenu(4, nothing)).toEqual([])
  })

  it('goes by the administration route where a tool has one', () => {
    const byUrl = { ...nothing, hasPermissionByUrl: () => true }
    const byPath = { ...nothing, hasPermissionByPath: () => true }
    expect(titles(2, byUrl)).toContain('训练目标管理')
    expect(titles(2, byPath)).not.toContain('训练目标管理')
  })

  it('leaves the member and business tabs word of the list that was meant', () => {
    const open = (wanted: string) =>
      workbenchMenu.flatMap(({ tools }) => tools).find(({ title }) => title === wanted)!.open()
    open('私教会员管理')
    open('定金业务')
    expect(Object.fromEntries(phone().storage)).toEqual({ memberActiveTab: 3, businessActiveTab: 3 })
    expect(phone().switchTab.mock.calls.map(([{ url }]) => url)).toEqual(['/pages/member/index', '/pages/business/index'])
  })
})
