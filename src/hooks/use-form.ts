import { reactive } from 'vue'
import { log } from '@/utils/log'
import { goBack } from '@/utils/navigation'
import { useLeave } from './use-leave'
import { useUploadsSettled } from './use-uploads'

/** What is filled in on a page and sent once. FormPage draws it. */
export interface Form<Values> {
  values: Values
  isSaving: boolean
  /** Sends the values if the check finds them right, says so and leaves. After a failure they stay as they are. */
  save: (check: () => Promise<boolean>, leave?: Leave) => Promise<void>
}

/** Where to go with what the request has answered. */
type Leave = (answer: unknown) => void

export interface FormOptions<Values> {
  /** What the fields begin with. */
  values: Values
  /** Asked once the check finds the values right: only true lets them be sent. */
  isReady?: (values: Values) => Promise<boolean>
  send: (values: Values) => Promise<unknown>
  /** Said when the check fails, beside what stands under the fields. */
  faulty?: string
  /** Said when it is saved. */
  done?: string
  /** Where to go then; back unless told otherwise. */
  leave?: Leave
}

/** Characters of a toast's text. */
const roomUnderIcon = 7

export function useForm<Values extends object>(options: FormOptions<Values>) {
  const { values, isReady = async () => true, send, faulty, done, leave: leaveAsUsual = () => goBack() } = options
  const leavePage = useLeave()
  const uploadsSettled = useUploadsSettled()
  const form = reactive({ values, isSaving: false, save }) as Form<Values>

  async function isRight(check: () => Promise<boolean>) {
    const hasPassed = await check()
    if (!hasPassed && faulty) uni.showToast({ title: faulty, icon: 'none' })
    return hasPassed
  }

  async function save(check: () => Promise<boolean>, leave = leaveAsUsual) {
    if (form.isSaving) return
    form.isSaving = true
    try {
      if ((await uploadsSettled()) && (await isRight(check)) && (await isReady(form.values))) {
        const answer = await send(form.values)
        if (done) uni.showToast({ title: done, icon: done.length > roomUnderIcon ? 'none' : 'success' })
        return leavePage(() => leave(answer)) // still busy: a tap on the leaving page sends nothing
      }
    } catch (error) {
      log('error', 'use-form', '保存失败:', error) // the request has said why
    }
    form.isSaving = false
  }

  return form
}
