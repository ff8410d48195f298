import { onShow } from '@dcloudio/uni-app'
import { computed, reactive } from 'vue'
import { useConfigStore } from '@/store/modules/config.store'
import { useDictStore } from '@/store/modules/dict.store'
import { isPresent } from '@/utils/display-text'
import { createLookup } from '@/utils/lookup'
import { shareRequest } from '@/utils/share-request'
import { useDependentList } from './use-dependent-list'

/** A group of which records keep the code; it seldom changes, so the words of the last time do. Half an entry is none. */
const codes = (group: string) => ({
  entries: () =>
    (useDictStore().dictByGroupCache[group] ?? []).flatMap(({ code, name }) => (isPresent(code) && name ? { id: String(code), name } : [])),
  load: () => useDictStore().getDictListByGroup(group, false),
})

const dictionaries = {
  followUpTypes: { entries: () => useDictStore().followUpTypeCache, load: () => useDictStore().getFollowUpTypeList() },
  sources: { entries: () => useDictStore().sourceCache, load: () => useDictStore().getSourceList() },
  userLevels: { entries: () => useDictStore().userLevelCache, load: () => useDictStore().getUserLevelList() },
  intentions: { entries: () => useDictStore().intentionCache, load: () => useDictStore().getIntentionList() },
  /** By code. */
  entryMethods: {
    entries: () => useDictStore().entryMethodListCache.map(({ code, name }) => ({ id: code, name })),
    load: () => useDictStore().getEntryMethodList(),
  },
  trainTypes: codes('plan_train_type'),
  intensities: codes('intensity_pref'),
  trainingHobbies: codes('training_hobby'),
  userTags: { entries: () => useDictStore().userTagCache, load: () => useDictStore().getUserTagList() },
  memberTypes: {
    entries: () => useConfigStore().memberTypes,
    load: async () => useConfigStore().memberTypes.length || useConfigStore().getMemberTypes(),
  },
}

type Dictionaries = typeof dictionaries
type EntryOf<Name extends keyof Dictionaries> = ReturnType<Dictionaries[Name]['entries']>[number]

/** A record may hold as number what the dictionary has as text. */
const wordsOf = <Name extends keyof Dictionaries>(name: Name) =>
  computed(() => createLookup(dictionaries[name].entries() as EntryOf<Name>[], String))

/** On their way, or failed. */
const missing = new Set<keyof Dictionaries>()

const ask = shareRequest(async (name: keyof Dictionaries) => {
  missing.add(name)
  await dictionaries[name].load()
  missing.delete(name)
})

/** For a filter that offers them. */
export const askForMissingWords = () => Promise.all([...missing].map(ask))

/** Done when they have come or failed: a picture waits for it, so that nobody saves one with bare codes. */
export const askForWords = (...names: (keyof Dictionaries)[]) =>
  Promise.all(names.map((name) => ask(name).catch(() => {}))) // the request has said why

/**
 * Words of the brand: `.options` to choose from, `.get(id)` for a text. It asks for them, on coming back again if they didn't
 * load; those of the last time stand meanwhile.
 */
export function useDictionary<Name extends keyof Dictionaries>(name: Name) {
  const load = () => askForWords(name)
  load()
  onShow(() => void (missing.has(name) && load()))
  return wordsOf(name)
}

/** The same for a form that can't be filled in without them: `words`, whether they have come, `retry`, and `load` for a save that names them. */
export function useRequiredDictionary<Name extends keyof Dictionaries>(name: Name) {
  const request = useDependentList(
    () => ({}),
    async () => ({ code: 0, data: [await dictionaries[name].load()] }),
  )
  const { retry } = request
  return reactive({ words: wordsOf(name), state: computed(() => request.state), retry, load: dictionaries[name].load })
}
