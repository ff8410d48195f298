import { computed, ref, type Ref } from 'vue'

type Key = number | string

/** The ticked rows of a list, for batch actions. A key stays ticked when its row leaves the list. */
export function useSelection<Row>(
  rows: Ref<Row[]>,
  { getKey = (row: Row) => (row as { id: Key }).id }: { getKey?: (row: Row) => Key } = {},
) {
  const selectedIds = ref(new Set<Key>())

  const isSelected = (row: Row) => selectedIds.value.has(getKey(row))
  const selectedItems = computed(() => rows.value.filter(isSelected))
  const isAllSelected = computed(() => rows.value.length > 0 && rows.value.every(isSelected))

  function setSelect(row: Row, isOn: boolean) {
    if (isOn) selectedIds.value.add(getKey(row))
    else selectedIds.value.delete(getKey(row))
  }
  const selectAll = () => rows.value.forEach((row) => setSelect(row, true))
  const unselectAll = () => selectedIds.value.clear()

  return {
    selectedIds,
    selectedCount: computed(() => selectedIds.value.size),
    selectedItems,
    selectedIdsArray: computed(() => [...selectedIds.value]),
    isAllSelected,
    isSelected,
    setSelect,
    toggleSelect: (row: Row) => setSelect(row, !isSelected(row)),
    selectAll,
    unselectAll,
    cancelSelect: unselectAll,
    toggleSelectAll: () => (isAllSelected.value ? unselectAll() : selectAll()),
  }
}
