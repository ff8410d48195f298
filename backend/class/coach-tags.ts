/*
 * Lists coach tags, offers them for choosing and adds new ones. Tags live in world.coachTags,
 * while the coaches' own tag lists tell how often one is used, so the count is worked out on
 * reading and no request has to keep it up to date.
 */
import type { CoachTag } from '../../src/api/business'
import { endpoint, type Requests } from '../endpoint'
import { maybe, paging, text, whole } from '../fields'
import { holdsText, matches, nextId, pageOf } from '../lists'
import { Refusal } from '../refusal'
import type { World } from '../world/world'

/**
 * The status a tag needs to be offered for choosing. It is set after the caller's own filters are
 * spread, and the page request, by contrast, can ask for any status.
 */
const offered = 1

/**
 * Counts coaches, not uses: some() makes a coach count once per tag. A tag no coach carries gets
 * 0.
 */
const tagRow = (world: World, tag: World['coachTags'][number]): CoachTag => ({
  ...tag,
  number: world.coaches.filter(({ tagList }) => tagList?.some(({ id }) => id === tag.id)).length,
})

export const coachTagRequests = {
  'GET /coachTag/search/page': endpoint(
    { ...paging, name: maybe(text), category: maybe(whole), addWay: maybe(whole), isHot: maybe(whole), status: maybe(whole) },
    ({ page, size, sort, keyword: _, name, ...wanted }, { world }) => {
      // The keyword is taken out first, since whatever stays in wanted is compared with the tag's
      // own fields.
      const found = world.coachTags.filter((tag) => holdsText(tag.name, name) && matches(tag, wanted))
      return pageOf(found.map((tag) => tagRow(world, tag)), { page, size, sort })
    },
  ),

  'GET /coachTag/common/findTagList': endpoint(
    { category: whole, name: maybe(text), isHot: maybe(whole) },
    ({ name, ...wanted }, { world }) =>
      world.coachTags
        .filter((tag) => holdsText(tag.name, name) && matches(tag, { ...wanted, status: offered }))
        .map(({ id, name, category }) => ({ id, name, category })),
  ),

  'POST /coachTag/edit/add': endpoint(
    { name: text, category: whole, isHot: whole, status: whole, addWay: whole },
    (tag, { world, staff }) => {
      // Name and category together must be unique, so one name may exist in two categories.
      if (world.coachTags.some(({ name, category }) => name === tag.name && category === tag.category))
        throw new Refusal('该分类下已有同名标签')
      world.coachTags.push({ id: nextId(world.coachTags), ...tag, createUserName: staff.name, createTime: world.clock.time() })
    },
  ),
} satisfies Requests
