import { requestGet } from '@/utils/request'

export interface Region {
  code: string
  name: string
  /** 1 province, 2 city, 3 district. */
  level: number
  pcode?: string
  children?: Region[]
}

export interface ParsedAddress {
  result?: { location?: { lat: number; lng: number } }
}

export const areaApi = {
  getAreaTree: () => requestGet<Region[] | null>({ url: '/area/tree', showLoading: false }),
  parseAddress: (address: string) => requestGet<ParsedAddress>({ url: '/position/parseAddress', data: { address } }),
}
