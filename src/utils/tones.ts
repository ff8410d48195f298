/** Colours of a state: what is done, goes on, waits, failed, or is over. */
export const tones = { done: '#007f2e', active: '#0163c9', waiting: '#ab4b00', failed: '#cc2310', over: '#5f6570' }

/** A record's state as its chip shows it. */
export interface StatusLook {
  text: string
  color: string
}
