import type { Member } from '../../src/api/member'
import { FollowerType, UserType } from '../../src/utils/enumerations/member'
import { phonePattern } from '../../src/utils/patterns'
import { endpoint, joinRequests, type Requests } from '../endpoint'
import { id, ids, list, maybe, maybeEmpty, text, whole } from '../fields'
import { memberAssignmentRequests } from './assignment'
import { memberEntryRequests } from './entries'
import { memberFollowUpRequests } from './follow-up'
import { memberGiftRequests } from './gift'
import { ofEachKind } from './kinds'
import { memberLeaveRequests } from './leave'
import { memberListRequests } from './lists'
import { memberOccasionRequests } from './occasions'
import { followUpsOf, keepersOf, simpleRow, tagsOf } from './rows'
import { entryName, memberOf, personOf } from '../names'
import { Refusal } from '../refusal'
import { ageOn } from '../world/clock'
import { brandDictionaries, dictionaries } from '../world/dictionaries'
import { activate, isFrozen, isWaiting } from '../world/business/holdings'
import { addPerson, countFollowed, isLead, type Person } from '../world/member/members'
import { isOpenLeave } from '../world/member/leaves'
import { balanceOf } from '../world/order/deposits'
import type { World } from '../world/world'

const flag = (value: boolean) => (value ? 1 : 0)

function showMember(world: World, person: Person): Member {
  const leaveStatus = world.leaves.find((leave) => leave.userId === person.userId && isOpenLeave(leave))?.status ?? 0
  const intentions = dictionaries.user_consume_intention
  return {
    ...simpleRow(person),
    ...keepersOf(world, person),
    birthday: person.birthday,
    age: person.birthday ? ageOn(world.clock.day(), person.birthday) : undefined,
    idcard: person.idcard,
    userLevel: person.userLevel,
    userLevelName: entryName(brandDictionaries.user_level, person.userLevel),
    sourceId: person.sourceId,
    sourceName: entryName(brandDictionaries.user_source, person.sourceId),
    customerTags: tagsOf(world, person.tagIds),
    customerIntentions: person.intentionIds,
    customerIntentionNames: person.intentionIds.map((intention) => entryName(intentions, intention)),
    referrerId: person.referrerId,
    referrerName: personOf(world, person.referrerId)?.name,
    iceContact: person.iceContact,
    icePhone: person.icePhone,
    remark: person.remark,
    userType: isLead(person) ? UserType.LEAD : UserType.MEMBER,
    memberTypes: tagsOf(world, person.typeTagIds).map(({ name }) => ({ name })),
    userFollowUpInfo: followUpsOf(world, person),
    leaveStatus,
    userLeaveStatus: leaveStatus,
    isIdentitied: flag(!!person.identity),
    identityRealName: person.identity?.name,
    identityIdcard: person.identity?.idcard,
    isUploadFace: flag(person.hasFace),
    isPalm: flag(person.hasPalm),
    isAlipayBinded: flag(person.hasAlipay),
    isWechatBinded: flag(person.hasWechat),
  }
}

const form = {
  name: text,
  phone: text,
  gender: whole,
  photo: maybeEmpty,
  birthday: maybe(text),
  idcard: maybe(text),
  iceContact: maybe(text),
  icePhone: maybe(text),
  userLevel: whole,
  sourceId: maybe(id),
  tagIds: list(id),
  intentionIds: list(id),
  staffId: id,
  coachId: maybe(id),
  referrerId: maybe(id),
  remark: maybe(text),
  storeId: maybe(id),
}

/** What the club insists on, but for what a person was always called; one phone belongs to one person. */
function checkForm(
  world: World,
  { name, phone, intentionIds }: Pick<Person, 'name' | 'phone' | 'intentionIds'>,
  userId?: number,
) {
  const held = world.members.find((person) => person.userId === userId)
  if (name !== held?.name && (name.length < 2 || name.length > 10)) throw new Refusal('姓名须为2至10个字')
  if (!phonePattern.test(phone)) throw new Refusal('手机号格式不正确')
  const owner = world.members.find((person) => person.phone === phone && person.userId !== userId)
  if (owner) throw new Refusal(`手机号${phone}已属于${owner.name}`)
  if (!intentionIds.length) throw new Refusal('请选择消费意向')
}

/** All of them or none. */
function personsOf(world: World, userIds: number[]) {
  if (!userIds.length) throw new Refusal('没有选择会员')
  return userIds.map((userId) => memberOf(world, userId))
}

const detail = endpoint({ userId: id }, ({ userId }, { world }) => {
  const person = personOf(world, userId)
  return person && showMember(world, person)
})

const edit = endpoint({ userId: id, ...form }, ({ userId, photo, storeId, ...fields }, { world }) => {
  const person = memberOf(world, userId)
  checkForm(world, fields, userId)
  Object.assign(person, fields, {
    photo: photo === undefined ? person.photo : world.files.urlOf(photo),
    storeId: storeId ?? person.storeId,
    sourceId: fields.sourceId ?? 0,
    coachId: fields.coachId ?? 0,
  })
  countFollowed(world.staff, world.members)
})

const personRequests = {
  ...ofEachKind('GET', 'search/detail', detail),
  ...ofEachKind('POST', 'edit', edit),
  'GET /member/common/detail': detail,

  'POST /member/edit/add': endpoint(form, ({ photo, ...fields }, { world }) => {
    checkForm(world, fields)
    addPerson(world, {
      ...fields,
      photo: photo && world.files.urlOf(photo),
      sourceId: fields.sourceId ?? 0,
      storeId: fields.storeId ?? 0,
      coachId: fields.coachId ?? 0,
      createTime: world.clock.time(),
    })
  }),

  'POST /member/changeStore': endpoint({ storeId: id, userIds: ids }, ({ storeId, userIds }, { world }) => {
    if (!world.stores.some((store) => store.id === storeId)) throw new Refusal('门店不存在')
    for (const person of personsOf(world, userIds)) person.storeId = storeId
  }),

  'POST /member/changeStaff': endpoint(
    { staffId: id, staffType: whole, userIds: ids },
    ({ staffId, staffType, userIds }, { world }) => {
      if (!world.staff.some((staff) => staff.id === staffId)) throw new Refusal('员工不存在')
      if (staffType !== FollowerType.MEMBER && staffType !== FollowerType.COACH) throw new Refusal('没有这种跟进人')
      for (const person of personsOf(world, userIds)) person[staffType === FollowerType.MEMBER ? 'staffId' : 'coachId'] = staffId
      countFollowed(world.staff, world.members)
    },
  ),

  // Changes the card, in spite of its method.
  'GET /cardMember/search/active': endpoint({ cardId: id }, ({ cardId }, { world }) => {
    const card = world.cards.find((held) => held.cardId === cardId)
    if (!card || !isWaiting(card) || isFrozen(card)) throw new Refusal('只有未激活的会员卡可以激活')
    activate(card, world.clock.time())
  }),

  'GET /userTag/list': endpoint({ bizType: text, storeId: maybe(id) }, ({ bizType }, { world }) =>
    world.userTags.filter((tag) => bizType.split(',').includes(tag.bizType!)),
  ),

  'GET /balanceAccount/getByUser': endpoint({ userId: id, accountType: whole }, ({ userId }, { world }) => ({
    availableBalance: balanceOf(world, userId).availableBalance,
  })),

  'GET /points/member/common/available': endpoint(
    { userId: id },
    ({ userId }, { world }) => personOf(world, userId)?.points ?? 0,
  ),
} satisfies Requests

export const memberRequests = joinRequests(
  personRequests,
  memberListRequests,
  memberAssignmentRequests,
  memberOccasionRequests,
  memberLeaveRequests,
  memberGiftRequests,
  memberFollowUpRequests,
  memberEntryRequests,
)
