import { leaveInStorage, takeFromStorage } from './hand-over'
import { openTab } from './navigation'

const listKeys = {
  1: { subTab: 'memberLeadTab', thisMonth: 'memberLeadThisMonth' },
  2: { subTab: 'memberCardTab', thisMonth: 'memberCardThisMonth' },
  3: { subTab: 'memberCourseTab', thisMonth: 'memberCourseThisMonth' },
} as const

/** Leads, card members, personal-training members. */
export type MemberTab = keyof typeof listKeys

function takeList(tab: MemberTab) {
  const subTab = takeFromStorage(listKeys[tab].subTab)
  return { subTab, thisMonth: takeFromStorage(listKeys[tab].thisMonth) === true }
}

/** What other pages have left for the member tab. */
export function takeHandOver() {
  const tab = takeFromStorage('memberActiveTab')
  const lists = { 1: takeList(1), 2: takeList(2), 3: takeList(3) }
  const isListGiven = Object.values(lists).some(({ subTab, thisMonth }) => subTab !== undefined || thisMonth)
  return { isGiven: tab !== undefined || isListGiven, tab, lists }
}

/** Opens the member tab at one of its lists: there at a status, and only who came this month. */
export function openMemberList(tab: MemberTab, subTab?: number, thisMonth = false) {
  takeHandOver()
  leaveInStorage('memberActiveTab', tab)
  if (subTab !== undefined) leaveInStorage(listKeys[tab].subTab, subTab as never)
  if (thisMonth) leaveInStorage(listKeys[tab].thisMonth, true)
  openTab('pages/member/index')
}
