import type { Clock } from './clock'
import type { StoredFiles } from './files'
import type { Random } from './random'

/** What the makers of the demo club share. */
export interface Tools {
  clock: Clock
  random: Random
  files: StoredFiles
}
