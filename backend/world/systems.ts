import type { SystemEntry } from '../../src/api/auth'

export const brandSystem = 1
export const storeSystem = 2
export const boSystem = 3

export const systems: SystemEntry[] = [
  { systemId: 11, systemType: brandSystem },
  { systemId: 12, systemType: storeSystem },
  { systemId: 13, systemType: boSystem },
]
