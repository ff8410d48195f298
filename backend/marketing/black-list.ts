import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text } from '../fields'
import { holdsText, isWithin, matches, pageOf } from '../lists'
import { mention } from '../member/rows'
import { memberOf, operatorName, personOf, storeName } from '../names'
import { Refusal } from '../refusal'
import type { World } from '../world/world'

const entryFilters = { ...paging, userId: maybe(id), storeId: maybe(id), phone: maybe(text) }

function personFields(world: World, userId: number) {
  const person = personOf(world, userId)!
  return { ...mention(person), storeId: person.storeId, storeName: storeName(world, person.storeId) }
}

const isAbout = (world: World, userId: number, wanted: { userId?: number; storeId?: number; phone?: string }) =>
  matches({ userId }, { userId: wanted.userId }) &&
  matches(personOf(world, userId)!, { storeId: wanted.storeId }) &&
  holdsText(personOf(world, userId)!.phone, wanted.phone)

export const blackListRequests = {
  'GET /blackList/common/isInBlackList': endpoint({ userId: id }, ({ userId }, { world }) =>
    world.blackList.some((entry) => entry.userId === userId),
  ),

  'GET /blackList/search/page': endpoint(
    { ...entryFilters, createUser: maybe(id), createStartTime: maybe(text), createEndTime: maybe(text) },
    ({ createUser, createStartTime, createEndTime, ...take }, { world }) => {
      const rows = world.blackList.filter(
        (entry) =>
          isAbout(world, entry.userId, take) &&
          matches(entry, { createUser }) &&
          isWithin(entry.createTime, createStartTime, createEndTime),
      )
      const page = pageOf(rows, take)
      const records = page.records.map(({ createUser, ...entry }) => ({
        ...entry,
        ...personFields(world, entry.userId),
        createUserName: operatorName(world, createUser),
      }))
      return { ...page, records }
    },
  ),

  'GET /blackList/search/history/page': endpoint(
    {
      ...entryFilters,
      addUserId: maybe(id),
      removeUserId: maybe(id),
      addStartTime: maybe(text),
      addEndTime: maybe(text),
      removeStartTime: maybe(text),
      removeEndTime: maybe(text),
    },
    ({ addUserId, removeUserId, addStartTime, addEndTime, removeStartTime, removeEndTime, ...take }, { world }) => {
      const rows = world.blackListHistory.filter(
        (entry) =>
          isAbout(world, entry.userId, take) &&
          matches(entry, { addUser: addUserId, removeUser: removeUserId }) &&
          isWithin(entry.addTime, addStartTime, addEndTime) &&
          isWithin(entry.createTime, removeStartTime, removeEndTime),
      )
      const page = pageOf(rows, take)
      const records = page.records.map(({ addUser, removeUser, ...entry }) => ({
        ...entry,
        ...personFields(world, entry.userId),
        addUserName: operatorName(world, addUser),
        removeUserName: operatorName(world, removeUser),
      }))
      return { ...page, records }
    },
  ),

  'POST /blackList/edit/add': endpoint({ userId: id, remark: text }, ({ userId, remark }, { world, staff }) => {
    memberOf(world, userId)
    if (world.blackList.some((entry) => entry.userId === userId)) throw new Refusal('该会员已在黑名单中')
    const entryId = Math.max(0, ...world.blackList.map((entry) => entry.id)) + 1
    world.blackList.push({ id: entryId, userId, remark, createUser: staff.operatorId, createTime: world.clock.time() })
  }),

  'POST /blackList/edit/remove': endpoint({ userId: id }, ({ userId }, { world, staff }) => {
    const index = world.blackList.findIndex((entry) => entry.userId === userId)
    if (index < 0) throw new Refusal('该会员不在黑名单中')
    const [{ createUser, createTime, remark }] = world.blackList.splice(index, 1)
    world.blackListHistory.push({
      id: world.blackListHistory.length + 1,
      userId,
      remark,
      addUser: createUser,
      addTime: createTime,
      removeUser: staff.operatorId,
      createTime: world.clock.time(),
    })
  }),
} satisfies Requests
