/** The shortcuts over each list, by its tab. */
const brandShortcuts: Record<number, string[]> = {
  1: ['member-donate-record', 'member-test-record'],
  2: ['member-entry-exit-record', 'member-leave-record', 'member-donate-record', 'member-test-record'],
  3: [
    'member-test-record',
    'member-leave-record',
    'member-reservation-record',
    'member-up-and-down-class-record',
    'member-evaluation-record',
    'member-donate-record',
  ],
}

const storeShortcuts: Record<number, string[]> = {
  1: ['add-guest', 'sign-contract', 'member-donate-record', 'member-test-record'],
  2: [
    'sign-contract',
    'member-test-record',
    'member-entry-exit-record',
    'member-leave-record',
    'member-donate-record',
  ],
  3: [
    'sign-contract',
    'member-test-record',
    'member-reservation-record',
    'member-course-record',
    'member-evaluation-record',
    'member-up-and-down-class-record',
    'member-leave-record',
    'member-donate-record',
  ],
}

export const shortcutsOf = (tab: number, isBrandSystem: boolean) => (isBrandSystem ? brandShortcuts : storeShortcuts)[tab]
