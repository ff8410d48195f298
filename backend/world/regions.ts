import type { Region } from '../../src/api/area'

type Named = Record<string, string>

const region = (code: string, name: string, level: number, pcode?: string, children?: Region[]): Region => ({
  code,
  name,
  level,
  ...(pcode && { pcode }),
  ...(children && { children }),
})

const city = (code: string, name: string, province: string, districts: Named) =>
  region(code, name, 2, province, Object.entries(districts).map(([district, own]) => region(district, own, 3, code)))

/** Provinces with all below them. */
export const regions: Region[] = [
  region('330000', '浙江省', 1, undefined, [
    city('330100', '杭州市', '330000', {
      330102: '上城区',
      330105: '拱墅区',
      330106: '西湖区',
      330108: '滨江区',
      330109: '萧山区',
    }),
    city('330200', '宁波市', '330000', { 330203: '海曙区', 330212: '鄞州区' }),
  ]),
  region('310000', '上海市', 1, undefined, [
    city('310100', '市辖区', '310000', { 310104: '徐汇区', 310115: '浦东新区' }),
  ]),
]
