import { useForm, type Form, type FormOptions } from './use-form'

/** What is asked in a popup and sent once. FormPopup draws it. */
export interface PopupForm<Values> extends Form<Values> {
  isOpen: boolean
  /** Counts them: each has fields of its own. */
  openings: number
  /** Over the page, with nothing of the last time in it. */
  open: (given?: Partial<Values>) => void
  /** Does nothing while the values are on their way. */
  close: () => void
}

interface PopupFormOptions<Values> extends Omit<FormOptions<Values>, 'values' | 'leave'> {
  /** What the fields begin with each time. */
  values: () => Values
  /** It has closed. */
  saved?: (values: Values) => void
}

/** As useForm, for a popup: it closes when it is saved. */
export function usePopupForm<Values extends object>({ values, saved, ...options }: PopupFormOptions<Values>) {
  const form = useForm({ ...options, values: values(), leave }) as PopupForm<Values>

  function open(given?: Partial<Values>) {
    const openings = form.openings + 1
    Object.assign(form, { values: Object.assign(values(), given), isSaving: false, isOpen: true, openings })
  }
  function vanish() {
    uni.hideKeyboard()
    form.isOpen = false
  }
  const close = () => form.isSaving || vanish()
  function leave() {
    vanish() // still busy: a tap on the leaving popup sends nothing
    saved?.(form.values)
  }

  return Object.assign(form, { isOpen: false, openings: 0, open, close })
}
