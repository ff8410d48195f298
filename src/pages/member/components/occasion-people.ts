import type { BirthdayMemberRow, RepurchaseMemberRow } from '@/api/member'
import { CardKind, MemberType, memberTypesMap, ProductCategory } from '@/utils/enumerations'
import { fenToYuan } from '@/utils/money'

/** One thing that somebody holds or has bought. */
export interface OccasionValue {
  text: string
  /** What is left of it, or until when. */
  hint?: string
  tag?: 'card' | 'course'
}

/** A person on a list of this month's birthdays or repeated purchases. */
export interface OccasionPerson {
  id: number
  name?: string
  photo?: string
  gender?: number
  age?: number
  phone?: string
  isLead: boolean
  isCardMember: boolean
  isCourseMember: boolean
  /** Yuan spent this month. */
  amount?: string
  facts: { label: string; values: OccasionValue[] }[]
}

type Row = BirthdayMemberRow | RepurchaseMemberRow

/** Purchases name the kinds of members also in a word of their own. */
const kindsOfBuyers = {
  ...memberTypesMap,
  lead: MemberType.MEMBER,
  card: MemberType.CARD_MEMBER,
  course: MemberType.PT_MEMBER,
}

function person({ userId, name, photo, gender, age, phone, memberTypes = [] }: Row, kindsByName = memberTypesMap) {
  const kinds = memberTypes.map((type) => kindsByName[type.name])
  const isLead = kinds.includes(MemberType.MEMBER)
  const isCardMember = kinds.includes(MemberType.CARD_MEMBER)
  const isCourseMember = kinds.includes(MemberType.PT_MEMBER)
  return { id: userId, name, photo, gender, age, phone, isLead, isCardMember, isCourseMember }
}

const one = (text?: string): OccasionValue[] => [{ text: text || '--' }]

/** At most so many, then dots. */
const atMost = (values: OccasionValue[], most: number) =>
  values.length > most ? [...values.slice(0, most), { text: '...' }] : values

function keepers({ storeName, staffName, coachName }: Row, { isCardMember, isCourseMember }: ReturnType<typeof person>) {
  return [
    { label: '归属门店', values: one(storeName) },
    ...(isCardMember ? [{ label: '会员跟进人', values: one(staffName) }] : []),
    ...(isCourseMember ? [{ label: '私教跟进人', values: one(coachName) }] : []),
  ]
}

/** "1990-05-12" is 05月12日; what isn't a day stands as it came. */
export function birthdayText(birthday?: string) {
  const [, month, day] = /^\d{4}-(\d\d)-(\d\d)/.exec(birthday ?? '') ?? []
  return month ? `${month}月${day}日` : birthday || '--'
}

function leftOfCard({ cardKind, availableCount, expireTime }: BirthdayMemberRow['cards'][number]) {
  if (cardKind === CardKind.PERIOD) return expireTime && `到期 ${expireTime.slice(0, 10)}`
  return availableCount === undefined ? undefined : `剩余${availableCount}次`
}

export function birthdayPerson(row: BirthdayMemberRow): OccasionPerson {
  const who = person(row)
  const cards = (row.cards ?? []).map((card) => ({ text: card.spuName || '--', hint: leftOfCard(card) }))
  const courses = (row.courseCards ?? []).map(({ spuName, availableCount }) => ({
    text: spuName || '--',
    hint: availableCount === undefined ? undefined : `剩余${availableCount}节`,
  }))
  return {
    ...who,
    id: row.userId || row.id!,
    phone: row.phone || row.phoneEncrypted,
    facts: [
      { label: '会员生日', values: one(birthdayText(row.birthday || row.birthDate)) },
      ...(who.isCardMember ? [{ label: '会员卡', values: atMost(cards, 2) }] : []),
      ...(who.isCourseMember ? [{ label: '私教课', values: atMost(courses, 2) }] : []),
      ...keepers(row, who),
    ],
  }
}

const tags: Record<string, OccasionValue['tag']> = { [ProductCategory.CARD]: 'card', [ProductCategory.COURSE]: 'course' }

export function repurchasePerson(row: RepurchaseMemberRow): OccasionPerson {
  const who = person(row, kindsOfBuyers)
  const orders = row.orders ?? []
  const bought = orders.map(({ spuName, cardCategory }) => ({ text: spuName || '--', tag: tags[cardCategory] }))
  return {
    ...who,
    amount: fenToYuan(orders.reduce((sum, { orderAmount }) => sum + (Number(orderAmount) || 0), 0), 0),
    facts: [
      { label: '购买内容', values: atMost(bought, 5) },
      { label: '最近购买时间', values: one(orders[0]?.buyTime) },
      { label: '最近购卡门店', values: one(orders[0]?.receiverStoreName) },
      ...keepers(row, who),
    ],
  }
}
