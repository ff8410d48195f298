import { ref, watch, type Ref } from 'vue'
import { askForMissingWords } from '@/hooks/use-dictionary'
import { useDictStore } from '@/store/modules/dict.store'
import { sendQuietly } from '@/utils/request'
import type { FilterColumn, FilterValues } from './filter-column'
import { getDatetimePickerType, getDefaultValue, getDynamicCalendarType, isCalendarType } from './filter-dates'
import { valuesAfterReset, valuesToEdit, valuesToSubmit } from './filter-values'

/** The first day that date fields offer. */
const minDate = new Date(2000, 0, 1).getTime()

/** The copy of a page's filter that its drawer edits; the page gets it back on "提交" and on "重置". */
export function useFilterDrawer(
  columns: () => FilterColumn[],
  model: Ref<FilterValues>,
  emit: (event: 'submit', values: FilterValues) => void,
  loadOptions: () => Promise<unknown> | undefined,
) {
  const show = ref(false)
  const formData = ref<FilterValues>({})

  const initFormData = () => void (formData.value = valuesToEdit(columns(), model.value))
  watch(model, () => show.value && initFormData(), { deep: true })

  function handleShow() {
    show.value = true
    initFormData()
    askForOptions()
  }

  /** What a field says that has nothing to choose from; one that has keeps the chips of the last time. */
  const optionsState = ref<'loading' | 'failed' | 'ready'>('ready')
  async function askForOptions() {
    const { getSourceList, getIntentionList, getUserTagList, getUserLevelList } = useDictStore()
    const asked = [getSourceList, getIntentionList, getUserTagList, getUserLevelList, askForMissingWords, loadOptions]
    optionsState.value = 'loading'
    const answers = await Promise.allSettled(asked.map((ask) => sendQuietly(async () => ask())))
    optionsState.value = answers.some(({ status }) => status === 'rejected') ? 'failed' : 'ready'
  }

  /** Clears the page's filter at once; its list loads when the page says so. */
  function handleReset() {
    formData.value = { ...formData.value, ...valuesAfterReset(columns(), formData.value) }
    model.value = { ...formData.value }
  }

  function handleSubmit() {
    const values = valuesToSubmit(columns(), formData.value)
    model.value = values
    emit('submit', values)
    show.value = false
  }

  return {
    show,
    formData,
    minDate,
    optionsState,
    askForOptions,
    initFormData,
    handleShow,
    handleReset,
    handleSubmit,
    isCalendarType,
    getDynamicCalendarType,
    getDefaultValue,
    getDatetimePickerType,
  }
}
