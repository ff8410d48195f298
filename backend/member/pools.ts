import { FollowerType } from '../../src/utils/enumerations/member'
import { isInTab } from './tabs'
import { daysBetween } from '../world/clock'
import type { Held } from '../world/business/holdings'
import { isLead, type FollowUp, type Person } from '../world/member/members'

type Follower = 'staffId' | 'coachId'
type Rule = (person: Person, facts: PoolFacts) => boolean

interface PoolFacts {
  /** What was noted about the person, oldest first. */
  followUps: FollowUp[]
  held: Held[]
  today: string
}

/** Days without a word after which a follower is about to lose somebody. */
const patience = 30
const staffTypes = { staffId: FollowerType.MEMBER, coachId: FollowerType.COACH }

const isLosing =
  (follower: Follower): Rule =>
    (person, { followUps, today }) => {
      const last = followUps.filter(({ staffType }) => staffType === staffTypes[follower]).at(-1)
      return person[follower] > 0 && daysBetween(last?.followUpTime ?? person.createTime, today) >= patience
    }

/** Leads without a home store wait for one first. */
const isFree =
  (follower: Follower): Rule =>
    (person) =>
      !person[follower] && (!isLead(person) || person.storeId > 0)

const isFollowed: Rule = ({ staffId, coachId }) => staffId > 0 || coachId > 0

/** The pools of the assignment lists, by the codes that each sends. */
export const leadPools: Record<number, Rule | undefined> = {
  0: isFollowed,
  1: isLosing('staffId'),
  2: isLosing('coachId'),
  3: isFree('staffId'),
  4: isFree('coachId'),
  5: ({ storeId }) => !storeId,
}

export const memberPools: Record<number, Rule | undefined> = {
  0: isFollowed,
  9: isLosing('staffId'),
  10: isLosing('coachId'),
  11: isFree('staffId'),
  12: isFree('coachId'),
  13: (person, { held, today }) => isInTab('expiring', person, held, today),
  14: (person, { held, today }) => isInTab('expired', person, held, today),
}
