import type { InviteActivityForm, InviteCondition, InviteReward } from '@/api/marketing/invite-activity'
import type { ProductRow } from '@/components/selectors/product-rows'
import type { DependentList } from '@/hooks/use-dependent-list'
import { CouponEnableStatus, InviteConditionMode, InviteTaskCondition, ShelfStatus } from '@/utils/enumerations'
import { dayRange } from '@/utils/list-query'
import { urlToObjectKey } from '@/utils/stored-file'
import { toDayRange } from '../../components/day-range'
import { defaultInviteDesc } from './activity-texts'

/** A reward as it is filled in: "none" stands for no reward. What else is known of it goes back as it came. */
export interface RewardValues {
  rewardType: InviteReward['rewardType'] | 'none'
  productSpuId?: number
  productSkuId?: number
  points?: number
  couponId?: number
  /** Of the product or the coupon; never sent. */
  name?: string
  /** Theirs when the activity was loaded. */
  saleStatus?: number
  status?: number
}

export type OfferedProducts = DependentList<ProductRow & { saleStatus?: number }>

export interface ActivityValues {
  activityName: string
  days: number[]
  /** Addresses of pictures. */
  coverImg: string[]
  detailImg: string[]
  necessaryConditions: InviteCondition[]
  /** Those that a new customer meets besides; one without a type isn't chosen yet. */
  conditions: Partial<InviteCondition>[]
  completeType: number
  inviterReward: RewardValues
  inviteeReward: RewardValues
  endDisplayType: number
  endDisplayDays?: number
  inviteDesc: string
}

export const mostConditions = 2
export const hiddenAfterDays = 3
const hiddenAtOnce = 1
const register = { conditionType: InviteTaskCondition.REGISTER, sort: 1 }

/** Registering comes first. */
export const nextCondition = (conditions: Partial<InviteCondition>[]) => ({ sort: conditions.length + 2 })

type Content = Pick<RewardValues, 'productSpuId' | 'productSkuId' | 'couponId' | 'name'>

/** The reward with another product or coupon, or with none yet. */
export const rewardOf = (reward: RewardValues, content: Content = {}): RewardValues => ({
  ...reward,
  ...{ productSpuId: undefined, productSkuId: undefined, points: undefined, couponId: undefined, name: undefined },
  ...{ saleStatus: undefined, status: undefined },
  ...content,
})

/** What can't be given any more has to be chosen anew. */
function rewardValues(reward: InviteReward): RewardValues {
  if (reward.rewardType === 'points') return { ...reward }
  const isAvailable =
    reward.rewardType === 'coupon' ? reward.status === CouponEnableStatus.ON : reward.saleStatus === ShelfStatus.IN
  return reward.name && isAvailable ? { ...reward } : rewardOf(reward)
}

export function activityValues(activity?: InviteActivityForm): ActivityValues {
  const { unnecessaryCompleteType, unnecessaryConditions } = activity?.activityUnnecessaryCondition ?? {}
  const { inviterReward, inviteeReward } = activity ?? {}
  const card: RewardValues = { rewardType: 'memberCard' }
  return {
    activityName: activity?.activityName ?? '',
    days: toDayRange(activity?.startTime, activity?.endTime),
    coverImg: activity?.coverImg ?? [],
    detailImg: activity?.detailImg ?? [],
    necessaryConditions: activity?.activityNecessaryCondition?.necessaryConditions ?? [register],
    conditions: (unnecessaryConditions ?? []).map((condition) => ({ ...condition })),
    completeType: unnecessaryCompleteType ?? InviteConditionMode.ANY,
    inviterReward: inviterReward ? rewardValues(inviterReward) : card,
    inviteeReward: inviteeReward ? rewardValues(inviteeReward) : activity ? { rewardType: 'none' } : { ...card },
    endDisplayType: activity?.endDisplayType ?? hiddenAtOnce,
    endDisplayDays: activity?.endDisplayDays ?? 30,
    inviteDesc: activity?.inviteDesc ?? defaultInviteDesc,
  }
}

const inOrder = <T extends Partial<InviteCondition>>(conditions: T[]) =>
  [...conditions].sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0))

/** Only what this kind of reward consists of, with whatever else is known of it. */
function rewardBody({ name: _name, productSpuId, productSkuId, points, couponId, ...known }: RewardValues) {
  if (known.rewardType === 'none') return undefined
  const contents = { memberCard: { productSpuId, productSkuId }, course: { productSpuId, productSkuId }, points: { points }, coupon: { couponId } }
  return { ...known, ...contents[known.rewardType] } as InviteReward
}

/** What is sent. Of a changed activity, what no form shows stays. */
export function activityBody(values: ActivityValues, activity?: InviteActivityForm): InviteActivityForm {
  const [startTime = '', endTime = ''] = dayRange(values.days)
  const chosen = values.conditions.filter((condition): condition is InviteCondition => !!condition.conditionType)
  return {
    activityName: values.activityName,
    startTime,
    endTime,
    coverImg: values.coverImg.map(urlToObjectKey),
    detailImg: values.detailImg.map(urlToObjectKey),
    inviteDesc: values.inviteDesc,
    tips: activity?.tips,
    endDisplayType: values.endDisplayType,
    endDisplayDays: values.endDisplayType === hiddenAfterDays ? values.endDisplayDays : undefined,
    activityNecessaryCondition: {
      ...activity?.activityNecessaryCondition,
      necessaryConditions: inOrder(values.necessaryConditions),
    },
    activityUnnecessaryCondition: {
      ...activity?.activityUnnecessaryCondition,
      unnecessaryCompleteType: values.completeType,
      unnecessaryConditions: inOrder(chosen),
    },
    inviterReward: rewardBody(values.inviterReward),
    inviteeReward: rewardBody(values.inviteeReward),
  }
}
