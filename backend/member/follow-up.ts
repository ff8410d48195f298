import type { FollowUpRecord } from '../../src/api/member'
import { endpoint, type Requests } from '../endpoint'
import { id, list, maybe, maybeEmpty, paging, text, whole } from '../fields'
import { isWithin, matches, pageOf } from '../lists'
import { mention } from './rows'
import { memberOf, personOf, staffName, storeName } from '../names'
import { memberTypeOf, type FollowUp } from '../world/member/members'
import type { World } from '../world/world'

function showFollowUp(world: World, followUp: FollowUp): FollowUpRecord {
  const person = personOf(world, followUp.userId)!
  return {
    ...followUp,
    ...mention(person),
    storeName: storeName(world, person.storeId),
    staffName: staffName(world, followUp.staffId) ?? '',
  }
}

/** Newest first, whatever column the sort names: a note's time is the time of its making. */
function followUpPage(world: World, rows: FollowUp[], { page, size }: { page: number; size?: number }) {
  const result = pageOf(rows, { page, size, sort: 'follow_up_time,id,desc' })
  return { ...result, records: result.records.map((followUp) => showFollowUp(world, followUp)) }
}

export const memberFollowUpRequests = {
  'POST /member/followUp/add': endpoint(
    {
      userId: id,
      content: text,
      type: id,
      staffType: whole,
      staffId: id,
      storeId: maybe(id),
      images: list(text),
      memberTypeId: maybe(whole),
    },
    ({ userId, content, type, staffType, staffId, images, memberTypeId }, { world }) => {
      const person = memberOf(world, userId)
      world.followUps.push({
        id: world.followUps.length + 1,
        userId,
        content,
        type,
        staffType,
        staffId,
        memberTypeId: memberTypeId ?? memberTypeOf(person),
        followUpTime: world.clock.time(),
        image: images.map((key) => world.files.urlOf(key)),
      })
    },
  ),

  'GET /assignment/common/page_follow_up_members': endpoint({ ...paging, userId: id }, ({ userId, ...order }, { world }) =>
    followUpPage(world, world.followUps.filter((followUp) => followUp.userId === userId), order),
  ),

  'GET /assignment/search/page_follow_up_members': endpoint(
    {
      ...paging,
      userId: maybe(id),
      storeId: maybe(id),
      userTypeTagId: maybe(id),
      type: maybe(id),
      hasImage: maybeEmpty,
      staffId: maybe(id),
      staffType: maybe(whole),
      followUpTimeBegin: maybe(text),
      followUpTimeEnd: maybe(text),
    },
    ({ storeId, userTypeTagId, followUpTimeBegin, followUpTimeEnd, ...take }, { world }) => {
      const { userId, type, staffId, staffType } = take
      const rows = world.followUps.filter((followUp) => {
        const person = personOf(world, followUp.userId)!
        return (
          matches(followUp, { userId, type, staffId, staffType }) &&
          matches(person, { storeId }) &&
          (userTypeTagId === undefined || person.typeTagIds.includes(userTypeTagId)) &&
          isWithin(followUp.followUpTime, followUpTimeBegin, followUpTimeEnd)
        )
      })
      return followUpPage(world, rows, take)
    },
  ),

  'GET /assignment/search/page_follow_up_members/detail': endpoint({ id }, (take, { world }) => {
    const followUp = world.followUps.find((entry) => entry.id === take.id)
    return followUp && showFollowUp(world, followUp)
  }),
} satisfies Requests
