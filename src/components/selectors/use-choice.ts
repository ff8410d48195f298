import { computed, ref, type Ref } from 'vue'
import type { Id } from '@/utils/same-id'

export type RecordId = Id
/** What a selector is bound to: a list makes it choose several, anything else one. */
export type Choice = RecordId | RecordId[] | null

/** The ids of a bound value. */
export function idsOf(choice: Choice | undefined): RecordId[] {
  if (Array.isArray(choice)) return choice
  return choice === null || choice === undefined || choice === '' ? [] : [choice]
}

/** What is chosen in an open drawer, until it is confirmed or thrown away. */
export function useChoice<Row>(bound: Ref<Choice>, getItemId: (row: Row) => RecordId) {
  /** By their text: owners may hold a number as text, as addresses do. */
  const chosen = ref(new Map<string, RecordId>())
  const internalSelected = computed(() => new Set(chosen.value.keys()))
  const isMultiple = computed(() => Array.isArray(bound.value))

  const restart = () => (chosen.value = new Map(idsOf(bound.value).map((id) => [String(id), id])))
  const isSelected = (row: Row) => chosen.value.has(String(getItemId(row)))
  const isAllSelected = (rows: Row[]) => rows.length > 0 && rows.every(isSelected)

  function mark(row: Row, isOn: boolean) {
    const id = getItemId(row)
    if (isOn) chosen.value.set(String(id), id)
    else chosen.value.delete(String(id))
  }

  /** A second tap takes the choice back. */
  function handleSelect(row: Row) {
    const wasSelected = isSelected(row)
    if (!isMultiple.value) chosen.value.clear()
    mark(row, !wasSelected)
  }

  /** Ids chosen from other lists stay. */
  function selectAll(rows: Row[], isOn: boolean) {
    if (isMultiple.value) rows.forEach((row) => mark(row, isOn))
  }

  function value(): Choice {
    const ids = [...chosen.value.values()]
    return isMultiple.value ? ids : (ids[0] ?? null)
  }

  /** Whether it differs from what the owner has. */
  const isChanged = () => [...chosen.value.keys()].join() !== idsOf(bound.value).join()

  return { internalSelected, isMultiple, restart, isSelected, isAllSelected, handleSelect, selectAll, value, isChanged }
}
