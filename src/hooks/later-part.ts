import { defineAsyncComponent, watch, type Component, type Ref } from 'vue'
import { whenIdle } from '@/utils/after-paint'

/** A part that only a tap shows: its code comes when the page has drawn and asked for its data. */
export const laterPart = <Part extends Component>(load: () => Promise<{ default: Part }>) =>
  defineAsyncComponent(() => new Promise<void>(whenIdle).then(load)) as unknown as Part

/** Opens it, or has it open itself as soon as it is there. */
export function openPart(part: Ref<{ open: () => void } | null | undefined>) {
  if (part.value) part.value.open()
  else watch(part, (there) => there?.open(), { once: true })
}
