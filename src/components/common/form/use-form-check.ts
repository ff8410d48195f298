import { ref, watch } from 'vue'
import type { FormInstance } from 'wot-design-uni/components/wd-form/types'
import type { FormData } from './form-field'

/** Checks the whole form, and remembers which fields failed until each is right. */
export function useFormCheck(formData: () => FormData) {
  const form = ref<FormInstance>()
  const faults = ref<string[]>([])
  /** Failed checks so far: each brings the first fault into view. */
  const attempt = ref(0)

  function reset() {
    form.value?.reset()
    faults.value = []
  }

  async function check() {
    if (!form.value) throw new Error('表单尚未加载')
    reset()
    const result = await form.value.validate()
    faults.value = [...new Set(result.errors.map((error) => error.prop))]
    if (!result.valid) attempt.value++
    return result
  }

  async function checkField(prop: string) {
    const result = await form.value?.validate(prop)
    const others = faults.value.filter((fault) => fault !== prop)
    faults.value = result?.valid === false ? [...others, prop] : others
  }

  // Once the form has drawn: a value may change which fields there are, and what their rules say.
  watch(formData, () => faults.value.forEach(checkField), { deep: true, flush: 'post' })

  return { form, faults, attempt, check, checkField, reset }
}
