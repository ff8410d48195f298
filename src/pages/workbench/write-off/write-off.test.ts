import { expect, test } from 'vitest'
import { ref } from 'vue'
import { useTyped } from './components/use-typed'

test('a code that was changed keeps neither the product nor the fault of the old one', async () => {
  const code = ref('old')
  const answers: Record<string, (isKnown: boolean) => void> = {}
  const { found, hasFailed, look } = useTyped(
    () => code.value,
    (text) => new Promise<string>((resolve, reject) => (answers[text] = (isKnown) => (isKnown ? resolve(text) : reject(new Error())))),
  )
  const first = look()
  code.value = 'new'
  const second = look()
  answers.new(true)
  await second
  answers.old(false)
  await first
  expect([found.value, hasFailed.value]).toEqual(['new', false])
  code.value = 'newer'
  expect(found.value).toBeUndefined()
})
