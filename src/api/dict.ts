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

/**
 * Choices fill in while their screen stands: none of these covers it with the loading indicator. Who asks at the same moment
 * shares the answer; the same question from another store is no repetition.
 */
const inBackground = { showLoading: false, preventDuplicate: false }

export const dictApi = {
  getDictByGroups: (data: { groups: string }) =>
    requestGet<Record<string, DictEntry[] | undefined>>({ url: '/dict/getDictByGroups', data, ...inBackground }),
  getBrandDictList: (data: { groupCode: string; storeId?: number | string }) =>
    requestGet<DictReply>({ url: '/brand/dict/list', data, ...inBackground }),
}
