import { defineStore } from 'pinia'
import { computed, ref, watch, type Ref } from 'vue'
import { dictApi, type DictEntry } from '@/api/dict'
import { memberApi, type UserTag } from '@/api/member'
import { shareRequest } from '@/utils/share-request'
import { getScopeStoreId, useAuthStore, type StoreId } from './auth.store'

type DictReply = Awaited<ReturnType<typeof dictApi.getBrandDictList>>['data']

const intentionDictGroup = 'user_consume_intention'

/** The back end answers with a list, an object around it, or its only entry. */
function entriesOf(data: DictReply) {
  if (Array.isArray(data)) return data
  if (data && 'list' in data) return data.list ?? []
  return data ? [data] : []
}

/** The brand's own words, by which screens name sources, levels, tags and the like. */
export const useDictStore = defineStore('dict', () => {
  const auth = useAuthStore()
  const sourceCache = ref<DictEntry[]>([])
  const userLevelCache = ref<DictEntry[]>([])
  const followUpTypeCache = ref<DictEntry[]>([])
  const dictByGroupCache = ref<Record<string, DictEntry[] | undefined>>({})
  const userTagCache = ref<UserTag[]>([])
  const entryMethodListCache = ref<DictEntry[]>([])

  const intentionCache = computed(() => dictByGroupCache.value[intentionDictGroup] ?? [])

  // Screens that open together ask for the same lists.
  const requestBrandDict = shareRequest(dictApi.getBrandDictList)
  const requestGroup = shareRequest(dictApi.getDictByGroups)
  const requestTags = shareRequest(memberApi.getUserTags)

  /** Keeps the answer, unless it comes after the session that asked for it. */
  async function keep<T>(request: Promise<T>, save: (entries: T) => void) {
    const { token } = auth
    const entries = await request
    if (auth.token === token) save(entries)
    return entries
  }

  function createDictLoader(groupCode: string, cache: Ref<DictEntry[]>, { sendStoreId = true } = {}) {
    return (storeId: StoreId | undefined = getScopeStoreId(), force = true) => {
      if (!force && cache.value.length) return Promise.resolve(cache.value)
      const request = requestBrandDict({ groupCode, ...(sendStoreId && { storeId }) })
      return keep(
        request.then(({ data }) => entriesOf(data)),
        (entries) => (cache.value = entries),
      )
    }
  }

  function getDictListByGroup(group: string, force = true) {
    const cached = dictByGroupCache.value[group]
    if (!force && cached?.length) return Promise.resolve(cached)
    return keep(
      requestGroup({ groups: group }).then(({ data }) => data?.[group] ?? []),
      (entries) => (dictByGroupCache.value = { ...dictByGroupCache.value, [group]: entries }),
    )
  }

  function getUserTagList(storeId: StoreId | undefined = getScopeStoreId(), force = true) {
    if (!force && userTagCache.value.length) return Promise.resolve(userTagCache.value)
    return keep(
      requestTags({ bizType: 'custom_tag', storeId }).then(({ data }) =>
        Array.isArray(data) ? data : (data?.list ?? []),
      ),
      (tags) => (userTagCache.value = tags),
    )
  }

  function clearCache() {
    for (const cache of [sourceCache, userLevelCache, followUpTypeCache, userTagCache, entryMethodListCache]) {
      cache.value = []
    }
    dictByGroupCache.value = {}
  }
  watch(
    () => auth.isLogin,
    (isLogin) => isLogin || clearCache(),
    { flush: 'sync' },
  )

  return {
    sourceCache: computed(() => sourceCache.value),
    userLevelCache: computed(() => userLevelCache.value),
    followUpTypeCache: computed(() => followUpTypeCache.value),
    dictByGroupCache: computed(() => dictByGroupCache.value),
    userTagCache: computed(() => userTagCache.value),
    intentionCache,
    /** The lists of entry records fill it and read it. */
    entryMethodListCache,
    getSourceList: createDictLoader('user_source', sourceCache),
    getUserLevelList: createDictLoader('user_level', userLevelCache),
    getFollowUpTypeList: createDictLoader('user_follow_up_type', followUpTypeCache, { sendStoreId: false }),
    getDictListByGroup,
    getIntentionList: (force?: boolean) => getDictListByGroup(intentionDictGroup, force),
    getUserTagList,
    clearCache,
  }
})
