import type { ProfileTab } from '@/components/business/member-profile/use-profile-tabs'

/** What coaches want to know of a member while they plan. */
export const profileTabs: ProfileTab[] = ['basic', 'trial', 'measure', 'contract', 'health', 'goal']
