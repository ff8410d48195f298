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

/** Choices fill in while their screen stands: none of these covers it with the loading indicator. */
export const dictApi = {
  getDictByGroups: (data: { groups: string }) =>
    requestGet<Record<string, DictEntry[] | undefined>>({ url: '/dict/getDictByGroups', data, showLoading: false }),
  getBrandDictList: (data: { groupCode: string; storeId?: number | string }) =>
    requestGet<DictReply>({ url: '/brand/dict/list', data, showLoading: false }),
}
