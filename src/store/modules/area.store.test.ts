import { beforeEach, expect, it } from 'vitest'
import { createPinia, setActivePinia } from 'pinia'
import type { Region } from '@/api/area'
import { useAreaStore } from './area.store'

const region = (level: number, code: string, name: string, children?: Region[]): Region => ({
  code,
  name,
  level,
  pcode: code.slice(0, -2) || '0',
  children,
})
const hangzhou = [region(3, '330106', '西湖区'), region(3, '330102', '上城区')]
const nameless = region(2, '3302', '', [region(3, '330203', '海曙区')])
const tree = [region(1, '33', '浙江省', [region(2, '3301', '杭州市', hangzhou), nameless]), region(1, '31', '上海市')]

beforeEach(() => setActivePinia(createPinia()))

it('keeps the regions on the phone, and a reply without any changes nothing', () => {
  useAreaStore().saveAreaTree(tree)
  useAreaStore().saveAreaTree(null)
  setActivePinia(createPinia())
  const area = useAreaStore()
  expect(area.areaMap.get('330106')?.fullName).toBe('浙江省-杭州市-西湖区')
  expect(area.areaMap.has('330203')).toBe(false)
  expect(area.provinces.map((province: { label: string }) => province.label)).toEqual(['上海市', '浙江省'])
  expect(area.findChildrenByCode(area.cascaderOptions, '3301')?.map(({ value }) => value)).toEqual(['330106', '330102'])
  expect(area.findChildrenByCode(area.cascaderOptions, '31')).toBeUndefined()
  expect(area.searchAreas('西湖').map(({ code }) => code)).toEqual(['330106'])
})

it('selects a region with those above it', () => {
  const area = useAreaStore()
  area.saveAreaTree(tree)
  expect(area.getSelectedAreaNames()).toBe('未选择')
  area.selectDistrict('330102')
  expect(area.getSelectedAreaNames()).toBe('浙江省 / 杭州市 / 上城区')
  area.selectCity('33')
  expect(area.getSelectedAreaCodes()).toEqual(['33', '3301', '330102'])
  area.selectDistrict()
  expect(area.getSelectedAreaCodes()).toEqual(['33', '3301'])
  area.selectProvince('31')
  expect(area.getSelectedAreaCodes()).toEqual(['31'])
})
