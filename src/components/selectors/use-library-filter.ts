import { computed, ref, type Ref } from 'vue'
import { sendQuietly } from '@/utils/request'
import { allFilterValue, filterOf, isNamed, optionsIn, type LibraryOption } from './library-options'

/** Where a library's categories and tags come from: the back end, which then also filters, or the items themselves. */
export interface LibraryFilterSource<Item> {
  loadCategories?: () => Promise<LibraryOption[]>
  /** The tags of a category, with one for all. */
  loadTags?: (category: LibraryOption['value']) => Promise<LibraryOption[]>
  getCategory?: (item: Item) => LibraryOption
  getTags?: (item: Item) => LibraryOption[]
}

/** The categories and tags of an open library, and those that narrow it. `changed` is told of another choice. */
export function useLibraryFilter<Item>(source: LibraryFilterSource<Item>, items: Ref<Item[]>, changed: () => void) {
  const category = ref<LibraryOption['value']>(allFilterValue)
  const tag = ref<LibraryOption['value']>(allFilterValue)
  const foundCategories = ref<LibraryOption[]>([])
  const foundTags = ref<LibraryOption[]>([])
  const hasFailed = ref(false)
  /** Counts the openings: only the answer to the latest counts. */
  let latest = 0

  const categoryOf = (item: Item) => source.getCategory && [source.getCategory(item)]
  const inCategory = (item: Item) => isNamed(category.value, categoryOf(item))

  const categories = computed(() => (source.loadCategories ? foundCategories.value : optionsIn(items.value, categoryOf)))
  const tags = computed(() => (source.loadTags ? foundTags.value : optionsIn(items.value.filter(inCategory), source.getTags)))

  async function enter(next: LibraryOption['value']) {
    const question = latest
    category.value = next
    tag.value = allFilterValue
    foundTags.value = []
    hasFailed.value = false
    if (!source.loadTags || next === allFilterValue) return
    const found = await sendQuietly(() => source.loadTags!(next)).catch(() => undefined) // the request has said why
    if (question !== latest || next !== category.value) return
    foundTags.value = found ?? []
    hasFailed.value = !found
  }

  /** For a new opening: in the first category, as soon as it is known. */
  async function restart() {
    const question = ++latest
    foundCategories.value = []
    enter(allFilterValue)
    if (!source.loadCategories) return
    const found = await sendQuietly(source.loadCategories).catch(() => undefined)
    if (question !== latest) return
    foundCategories.value = found ?? []
    hasFailed.value = !found
    if (found?.length) enter(found[0].value)
  }

  return {
    category,
    tag,
    categories,
    tags,
    /** Categories or tags are missing: without them everything is shown. */
    hasFailed,
    restart,
    retry: async () => (foundCategories.value.length ? enter(category.value) : restart()),
    query: () => ({ categoryId: filterOf(category.value), tagId: filterOf(tag.value) }),
    /** Whether an item that has come is among those chosen. */
    fits: (item: Item) => inCategory(item) && isNamed(tag.value, source.getTags?.(item)),
    chooseCategory(value: LibraryOption['value']) {
      if (value === category.value) return
      enter(value)
      changed()
    },
    chooseTag(value: LibraryOption['value']) {
      if (value === tag.value) return
      tag.value = value
      changed()
    },
  }
}
