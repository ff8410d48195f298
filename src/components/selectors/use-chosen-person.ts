import { ref, watch, type Ref } from 'vue'
import { sendQuietly } from '@/utils/request'
import { isSameId } from '@/utils/same-id'
import { idsOf, type Choice, type RecordId } from './use-choice'

/**
 * The words for the one person that a search pill is bound to. They come with the choice,
 * or are looked up for an id from outside.
 */
export function useChosenPerson(bound: Ref<RecordId | null>, lookUp: (id: RecordId) => Promise<string>) {
  const text = ref('')
  /** The id that the text is for. */
  let known: RecordId | null = null

  function set(id: RecordId | null, name: string) {
    known = id
    text.value = name
    bound.value = id
  }

  /** A selector hands back a list where it may choose several. */
  const choose = (value: Choice, name: string) => set(idsOf(value)[0] ?? null, name)
  const clear = () => set(null, '')

  watch(
    bound,
    async (id) => {
      if (isSameId(id, known)) return
      known = id
      text.value = ''
      if (id === null || id === undefined || id === '') return
      const name = await sendQuietly(() => lookUp(id)).catch(() => '')
      if (isSameId(known, id)) text.value = name
    },
    { immediate: true },
  )

  return { text, choose, clear }
}
