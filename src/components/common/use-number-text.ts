import { ref, watch } from 'vue'
import { formatNumber, readNumber, settleNumber, type NumberLimits } from './number-input'

/** The text of a number field: it follows the bound number, and settles when the field is left or its limits change. */
export function useNumberText(
  field: Readonly<NumberLimits & { modelValue?: number | null }>,
  update: (value: number | undefined) => void,
) {
  const text = ref(formatNumber(field.modelValue, field))

  function commit() {
    const value = settleNumber(text.value, field)
    text.value = formatNumber(value, field)
    update(value)
    return value
  }

  // One watcher for both: a number that comes together with its limits is taken over before they are applied.
  watch([() => field.modelValue, () => field.min, () => field.max], ([value, min, max], [oldValue, oldMin, oldMax]) => {
    const isNew = value !== oldValue && (value ?? undefined) !== readNumber(text.value)
    if (isNew) text.value = formatNumber(value, field)
    if (min !== oldMin || max !== oldMax) commit()
  })

  return { text, commit }
}
