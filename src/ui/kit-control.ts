import { defineComponent, h, mergeProps, type Component } from 'vue'

interface Wrapping {
  /** The app's class on the control. */
  class?: string
  /** Settings where the caller gives none. */
  defaults?: Record<string, unknown>
  /** Events that the app calls otherwise than the kit: the app's handler name, then the kit's. */
  events?: Record<string, string>
  /** Settings that each control has of its own; they read at any time what it is given by then. */
  own?: (given: Record<string, unknown>) => Record<string, unknown>
}

/** Where the kit's sheets open: over the page's bar, and over the drawer or popup that they are opened from. */
export const overAll = { rootPortal: true, zIndex: 1100 }

const camelCase = (name: string) => name.replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase())

/** What the control of the kit gets: the app's defaults, and over them all that the caller set. */
export function kitProperties(given: Record<string, unknown>, { defaults, events = {} }: Wrapping) {
  const properties = { ...defaults }
  for (const [name, value] of Object.entries(given)) {
    const key = camelCase(name)
    if (value !== undefined) properties[events[key] ?? key] = value
  }
  return properties
}

/**
 * Kit and framework cut a text that is longer than its field takes as soon as they show it. What comes from a record or a
 * template stays whole: only who writes shortens it.
 */
export function keepWhole() {
  let written: unknown
  let room = 0
  const listener = { 'onUpdate:modelValue': (text: unknown) => (written = text) }
  return (properties: Record<string, unknown>) => {
    const { modelValue } = properties
    if (modelValue !== written) room = String(modelValue ?? '').length
    const limit = Number(properties.maxlength)
    return limit > 0 ? mergeProps(properties, listener, { maxlength: Math.max(limit, room) }) : properties
  }
}

/** A control of the kit under the app's class, defaults and event names. Everything else, slots included, passes through. */
export function kitControl<Control extends Component>(control: Control, wrapping: Wrapping) {
  const wrapper = defineComponent({
    inheritAttrs: false,
    setup: (_, { attrs, slots }) => {
      const whole = keepWhole()
      const own = wrapping.own?.(attrs)
      return () => h(control, { ...own, ...whole(kitProperties(attrs, wrapping)), class: [wrapping.class, attrs.class] }, slots)
    },
  })
  return wrapper as unknown as Control
}
