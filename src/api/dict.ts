import { requestGet } from '@/utils/request'

export interface DictEntry {
  /** The value in brand dictionaries (sources, levels, follow-up types) and for intentions. */
  id: number
  /** The value in all other groups. */
  code: string
  name: string
  /** 1: a source that is shown, but can't be chosen. */
  type?: number
}

type DictReply = DictEntry[] | { list: DictEntry[] | null } | DictEntry | null

export const dictApi = {
  getDictByGroups: (data: { groups: string }) =>
    requestGet<Record<string, DictEntry[] | undefined>>({ url: '/dict/getDictByGroups', data }),
  getBrandDictList: (data: { groupCode: string; storeId?: number | string }) =>
    requestGet<DictReply>({ url: '/brand/dict/list', data }),
}
