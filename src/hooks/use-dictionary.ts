import { computed } from 'vue'
import { useConfigStore } from '@/store/modules/config.store'
import { useDictStore } from '@/store/modules/dict.store'
import { createLookup } from '@/utils/lookup'

const dictionaries = {
  followUpTypes: { entries: () => useDictStore().followUpTypeCache, load: () => useDictStore().getFollowUpTypeList() },
  sources: { entries: () => useDictStore().sourceCache, load: () => useDictStore().getSourceList() },
  userLevels: { entries: () => useDictStore().userLevelCache, load: () => useDictStore().getUserLevelList() },
  intentions: { entries: () => useDictStore().intentionCache, load: () => useDictStore().getIntentionList() },
  userTags: { entries: () => useDictStore().userTagCache, load: () => useDictStore().getUserTagList() },
  memberTypes: {
    entries: () => useConfigStore().memberTypes,
    load: async () => useConfigStore().memberTypes.length || useConfigStore().getMemberTypes(),
  },
}

/** Words of the brand: `.options` to choose from, `.get(id)` for a text. It asks for them; those of the last time stand meanwhile. */
export function useDictionary(name: keyof typeof dictionaries) {
  const { entries, load } = dictionaries[name]
  load().catch(() => {}) // the request has said why
  return computed(() => createLookup<{ id: number; name: string; type?: number }>(entries()))
}
