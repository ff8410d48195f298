import type { Lookup, LookupEntry } from './lookup'

/** Colours of a state: what is done, goes on, waits, failed, or is over. */
export const tones = { done: '#007f2e', active: '#0163c9', waiting: '#ab4b00', failed: '#cc2310', over: '#5f6570' }

/** A record's state as its chip shows it. */
export interface StatusLook {
  text: string
  color: string
}

/** The word and the colour that a code has in its lookup. */
export function statusLook(states: Pick<Lookup<LookupEntry & { color?: string }>, 'getItem'>, code?: number): StatusLook {
  const { name = '--', color = '#7f7f7f' } = states.getItem(code) ?? {}
  return { text: name, color }
}
