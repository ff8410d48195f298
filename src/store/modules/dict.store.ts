import { defineStore } from 'pinia'
import { computed, ref, type Ref } from 'vue'
import { dictApi, type DictEntry } from '@/api/dict'
import { memberApi, type UserTag } from '@/api/member'
import { plainId } from '@/utils/same-id'
import { shareRequest } from '@/utils/share-request'
import { forgetWithStore, getScopeStoreId, storeKey, type StoreId } from './auth.store'

type DictReply = Awaited<ReturnType<typeof dictApi.getBrandDictList>>['data']

const intentionDictGroup = 'user_consume_intention'
const entryMethodDictGroup = 'iot_entry_method'

/** Forms look for the ids of a record among these. */
const withPlainIds = <Entry extends { id: number }>(entries?: Entry[] | null) =>
  (entries ?? []).map((entry) => ({ ...entry, id: plainId(entry.id) }))

/** The back end answers with a list, an object around it, or its only entry. */
function entriesOf(data: DictReply) {
  if (Array.isArray(data)) return data
  if (data && 'list' in data) return data.list
  return data && 'id' in data ? [data] : []
}

/** The brand's own words, by which screens name sources, levels, tags and the like. */
export const useDictStore = defineStore('dict', () => {
  const sourceCache = ref<DictEntry[]>([])
  const userLevelCache = ref<DictEntry[]>([])
  const followUpTypeCache = ref<DictEntry[]>([])
  const dictByGroupCache = ref<Record<string, DictEntry[] | undefined>>({})
  const userTagCache = ref<UserTag[]>([])

  const intentionCache = computed(() => dictByGroupCache.value[intentionDictGroup] ?? [])
  const entryMethodListCache = computed(() => dictByGroupCache.value[entryMethodDictGroup] ?? [])

  // Screens that open together ask for the same lists.
  const requestBrandDict = shareRequest(dictApi.getBrandDictList, storeKey)
  const requestGroup = shareRequest(dictApi.getDictByGroups, storeKey)
  const requestTags = shareRequest(memberApi.getUserTags, storeKey)

  function createDictLoader(groupCode: string, cache: Ref<DictEntry[]>, { sendStoreId = true } = {}) {
    return async (storeId: StoreId | undefined = getScopeStoreId(), force = true) => {
      if (!force && cache.value.length) return cache.value
      const { data } = await requestBrandDict({ groupCode, ...(sendStoreId && { storeId }) })
      return (cache.value = withPlainIds(entriesOf(data)))
    }
  }

  async function getDictListByGroup(group: string, force = true) {
    const cached = dictByGroupCache.value[group]
    if (!force && cached?.length) return cached
    const entries = (await requestGroup({ groups: group })).data?.[group]
    const list = withPlainIds(Array.isArray(entries) ? entries : [])
    dictByGroupCache.value = { ...dictByGroupCache.value, [group]: list }
    return list
  }

  async function getUserTagList(storeId: StoreId | undefined = getScopeStoreId(), force = true) {
    if (!force && userTagCache.value.length) return userTagCache.value
    const { data } = await requestTags({ bizType: 'custom_tag', storeId })
    return (userTagCache.value = withPlainIds(Array.isArray(data) ? data : data?.list))
  }

  function clearCache() {
    for (const cache of [sourceCache, userLevelCache, followUpTypeCache, userTagCache]) {
      cache.value = []
    }
    dictByGroupCache.value = {}
  }
  forgetWithStore(clearCache)

  return {
    sourceCache: computed(() => sourceCache.value),
    userLevelCache: computed(() => userLevelCache.value),
    followUpTypeCache: computed(() => followUpTypeCache.value),
    dictByGroupCache: computed(() => dictByGroupCache.value),
    userTagCache: computed(() => userTagCache.value),
    intentionCache,
    entryMethodListCache,
    getSourceList: createDictLoader('user_source', sourceCache),
    getUserLevelList: createDictLoader('user_level', userLevelCache),
    getFollowUpTypeList: createDictLoader('user_follow_up_type', followUpTypeCache, { sendStoreId: false }),
    getDictListByGroup,
    getIntentionList: (force?: boolean) => getDictListByGroup(intentionDictGroup, force),
    getEntryMethodList: (force?: boolean) => getDictListByGroup(entryMethodDictGroup, force),
    getUserTagList,
    clearCache,
  }
})
