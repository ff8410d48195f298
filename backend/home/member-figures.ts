import dayjs from 'dayjs'
import type { ReportRow } from '../../src/api/home/home-report'
import type { PageResult } from '../../src/utils/request'
import type { Call } from '../endpoint'
import { memberRequests } from '../member'
import { dayFormat } from '../world/clock'

type Figures = Record<string, ReportRow>
type Take = Record<string, unknown>

/** A figure is the length of the list to which it leads: the list itself is asked. */
const countIn =
  (call: Call, storeIds?: number[]) =>
    (list: keyof typeof memberRequests, take: Take): number =>
      (memberRequests[list].answer({ page: 0, size: 1, storeIds, ...take } as never, call) as PageResult<unknown>).total

const thisMonth = ({ world }: Call) => {
  const now = dayjs(world.clock.time())
  return [now.startOf('month').format(dayFormat), now.endOf('month').format(dayFormat)]
}

const percent = (part: number, rest: number) => `${part ? Number(((part / (part + rest)) * 100).toFixed(2)) : 0}%`

function leadFigures(call: Call, storeIds?: number[]): Figures {
  const [beginTime, endTime] = thisMonth(call)
  const count = countIn(call, storeIds)
  const leads = (leadType: number, range = {}) => count('GET /member/search/page_leads', { leadType, ...range })
  const month = { beginTime, endTime }
  return {
    totalCustomerRealTime: {
      total_customer_count: leads(0),
      total_card_customer_count: leads(1),
      total_course_customer_count: leads(2),
    },
    newCustomerRealTime: {
      total_customer_count: leads(0, month),
      new_card_customer_count: leads(1, month),
      new_course_customer_count: leads(2, month),
    },
  }
}

/** What the figures of card members and of personal-training members differ in. */
const holders = {
  card: { list: 'GET /cardMember/search/page_card_members', memberType: 1, running: 1, expiring: 2, expired: 3 },
  course: { list: 'GET /ptMember/search/page_course_members', memberType: 2, running: 2, expiring: 3, expired: 4 },
} as const

function holderFigures(kind: keyof typeof holders, call: Call, storeIds?: number[]): Figures {
  const { list, memberType, ...tabs } = holders[kind]
  const [firstSignTimeBegin, firstSignTimeEnd] = thisMonth(call)
  const count = countIn(call, storeIds)
  const inTab = (tabCode: number, range = {}) => count(list, { tabCode, ...range })
  const fresh = inTab(0, { firstSignTimeBegin, firstSignTimeEnd })
  const repeated = count('GET /common/page_repurchase_members', { memberType })
  const name = kind === 'card' ? 'Card' : 'Course'
  return {
    [`effect${name}UserRealTime`]: { user_count: inTab(tabs.running) },
    [`nearlyExpire${name}UserRealTime`]: { nearly_expire_user_count: inTab(tabs.expiring) },
    [`expire${name}UserRealTime`]: { expire_user_count: inTab(tabs.expired) },
    [`${kind}NewRepeatUserRealTime`]: {
      [`new_${kind}_user_count`]: fresh,
      [`repeat_${kind}_user_count`]: repeated,
      repeat_rate: percent(repeated, fresh),
    },
    [`birthday${name}UserRealTime`]: {
      birthday_user_count: count('GET /common/page_birthday_members', { memberType }),
    },
  }
}

export const figureGroups: Record<string, ((call: Call, storeIds?: number[]) => Figures) | undefined> = {
  customerMobile: leadFigures,
  cardUserMobile: (call, storeIds) => ({
    ...holderFigures('card', call, storeIds),
    // Nobody pays by the month here.
    nearlyDeductionUserRealTime: { nearly_deduction_user_count: 0 },
  }),
  courseUserMobile: (call, storeIds) => holderFigures('course', call, storeIds),
}
