/** The shortcuts over the tabs: of held cards, held courses, deposits. */
const brandShortcuts: Record<number, string[]> = {
  1: ['member-card-record', 'card-signing-record', 'member-card-delay-record'],
  2: ['member-reservation-record', 'member-up-and-down-class-record', 'member-evaluation-record', 'course-signing-record'],
  3: ['deposit-exchange-record', 'deposit-receive-record', 'deposit-refund-record'],
}

const storeShortcuts: Record<number, string[]> = {
  1: ['sign-contract', 'card-signing-record', 'member-card-delay-record'],
  2: [
    'sign-contract',
    'member-course-record',
    'member-reservation-record',
    'member-up-and-down-class-record',
    'member-evaluation-record',
    'course-signing-record',
    'member-health-record',
    'training-goal-management',
    'training-plan-management',
    'training-review-management',
    'plan-template-management',
    'lesson-preparation-management',
  ],
  3: ['buy-deposit'],
}

export const shortcutsOf = (tab: number, isBrandSystem: boolean) => (isBrandSystem ? brandShortcuts : storeShortcuts)[tab]
