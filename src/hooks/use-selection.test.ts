import { expect, it } from 'vitest'
import { ref } from 'vue'
import { useSelection } from './use-selection'

it('keeps what was ticked when the rows change', () => {
  const rows = ref([{ id: 1 }, { id: 2 }])
  const selection = useSelection(rows)
  selection.toggleSelect(rows.value[1])
  selection.toggleSelect(rows.value[0])
  expect(selection.selectedIdsArray.value).toEqual([2, 1])
  expect(selection.isAllSelected.value).toBe(true)

  rows.value = [{ id: 2 }, { id: 3 }]
  expect(selection.selectedCount.value).toBe(2)
  expect(selection.selectedItems.value).toEqual([{ id: 2 }])

  selection.toggleSelectAll()
  expect(selection.selectedIdsArray.value).toEqual([2, 1, 3])
  selection.toggleSelectAll()
  expect(selection.selectedCount.value).toBe(0)
})

it('takes the keys that the screen names, and never all of nothing', () => {
  const rows = ref<{ cardId: string }[]>([])
  const selection = useSelection(rows, { getKey: ({ cardId }) => cardId })
  selection.toggleSelectAll()
  expect(selection.isAllSelected.value).toBe(false)
  rows.value = [{ cardId: 'a' }]
  selection.setSelect({ cardId: 'a' }, true)
  expect(selection.isSelected(rows.value[0])).toBe(true)
})
