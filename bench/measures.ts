import type { Bench } from './bench'
import { home } from './home'
import { leaving } from './leaving'
import { memberTab } from './member-tab'
import { order } from './order'
import { plan } from './plan'
import { profile } from './profile'
import { start } from './start'

/** Everything that is measured, each in a file of its own. `runs`: what differs from time to time is taken several times. */
export const measures: Record<string, { measure: (bench: Bench) => Promise<void>; runs?: number }> = {
  start: { measure: start, runs: 5 },
  'member-tab': { measure: memberTab, runs: 5 },
  home: { measure: home, runs: 5 },
  order: { measure: order, runs: 5 },
  profile: { measure: profile, runs: 5 },
  plan: { measure: plan, runs: 5 },
  leaving: { measure: leaving },
}
