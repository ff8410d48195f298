import { ref, watchEffect } from 'vue'
import type { FormInstance } from 'wot-design-uni/components/wd-form/types'

/** Checks the whole form, and remembers which fields failed until each is right. */
export function useFormCheck() {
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
    const isFaulty = result?.valid === false
    if (isFaulty === faults.value.includes(prop)) return
    faults.value = isFaulty ? [...faults.value, prop] : faults.value.filter((fault) => fault !== prop)
  }

  // Each is asked again when anything changes that its rules have looked at: a value, a record that has come, the rules.
  watchEffect(() => faults.value.forEach(checkField), { flush: 'post' })

  return { form, faults, attempt, check, checkField, reset }
}
