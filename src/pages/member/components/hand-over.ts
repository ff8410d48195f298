/** What other pages leave in device storage before they switch to the member tab. */
const tabKey = 'memberActiveTab'
const listKeys = {
  1: { subTab: 'memberLeadTab', thisMonth: 'memberLeadThisMonth' },
  2: { subTab: 'memberCardTab', thisMonth: 'memberCardThisMonth' },
  3: { subTab: 'memberCourseTab', thisMonth: 'memberCourseThisMonth' },
} as const

export type MemberTab = keyof typeof listKeys
const memberTabs = [1, 2, 3] as const satisfies MemberTab[]

interface ListHandOver {
  subTab?: number
  thisMonth: boolean
}

const isEmpty = (value: unknown) => value === '' || value === undefined || value === null

/** Reads and removes it. */
export function takeHandOver() {
  const values: unknown[] = []
  const take = (key: string) => {
    const value: unknown = uni.getStorageSync(key)
    uni.removeStorageSync(key)
    values.push(value)
    return value
  }
  const tab = Number(take(tabKey))
  const lists = memberTabs.map((list): [MemberTab, ListHandOver] => {
    const subTab = take(listKeys[list].subTab)
    return [list, { subTab: isEmpty(subTab) ? undefined : Number(subTab), thisMonth: take(listKeys[list].thisMonth) === true }]
  })
  return {
    isGiven: values.some((value) => !isEmpty(value)),
    tab: memberTabs.find((known) => known === tab),
    lists: Object.fromEntries(lists) as Record<MemberTab, ListHandOver>,
  }
}
