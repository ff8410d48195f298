import { computed, ref, type Ref } from 'vue'

export type RecordId = number | string
/** What a selector is bound to: a list makes it choose several, anything else one. */
export type Choice = RecordId | RecordId[] | null

/** The ids of a bound value. */
export function idsOf(choice: Choice | undefined): RecordId[] {
  if (Array.isArray(choice)) return choice
  return choice === null || choice === undefined || choice === '' ? [] : [choice]
}

/** What is chosen in an open drawer, until it is confirmed or thrown away. */
export function useChoice<Row>(bound: Ref<Choice>, getItemId: (row: Row) => RecordId) {
  const internalSelected = ref(new Set<RecordId>())
  const isMultiple = computed(() => Array.isArray(bound.value))

  const restart = () => (internalSelected.value = new Set(idsOf(bound.value)))
  /** Owners may hold a number as text, as addresses do: listed rows put their own id in its place. */
  function recognize(rows: Row[]) {
    const own = new Map(rows.map((row) => [String(getItemId(row)), getItemId(row)]))
    internalSelected.value = new Set([...internalSelected.value].map((id) => own.get(String(id)) ?? id))
  }
  const isSelected = (row: Row) => internalSelected.value.has(getItemId(row))
  const isAllSelected = (rows: Row[]) => rows.length > 0 && rows.every(isSelected)

  /** A second tap takes the choice back. */
  function handleSelect(row: Row) {
    const wasSelected = isSelected(row)
    if (!isMultiple.value) internalSelected.value.clear()
    if (wasSelected) internalSelected.value.delete(getItemId(row))
    else internalSelected.value.add(getItemId(row))
  }

  /** Ids chosen from other lists stay. */
  function selectAll(rows: Row[], isOn: boolean) {
    if (!isMultiple.value) return
    for (const row of rows) {
      if (isOn) internalSelected.value.add(getItemId(row))
      else internalSelected.value.delete(getItemId(row))
    }
  }

  function value(): Choice {
    const ids = [...internalSelected.value]
    return isMultiple.value ? ids : (ids[0] ?? null)
  }

  return { internalSelected, isMultiple, restart, recognize, isSelected, isAllSelected, handleSelect, selectAll, value }
}
