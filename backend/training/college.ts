import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text, whole } from '../fields'
import { holdsText, matches, pageOf } from '../lists'
import type { CollegeRecords } from '../world/training/college'
import type { World } from '../world/world'

const withCategory = (world: World, { categorizeId, ...item }: CollegeRecords['collegeContents'][number]) => ({
  ...item,
  categorizeTitle: world.collegeCategories.find((category) => category.id === categorizeId)?.title ?? '',
})

export const collegeRequests = {
  'GET /college/categorize/search/categorize': endpoint({}, (_, { world }) => world.collegeCategories),

  'GET /college/content/search/page': endpoint(
    { ...paging, title: maybe(text), type: whole, categorizeId: maybe(id) },
    ({ title, type, categorizeId, ...order }, { world }) => {
      const items = world.collegeContents.filter((item) => matches(item, { type, categorizeId }) && holdsText(item.title, title))
      const page = pageOf(items, order)
      return { ...page, records: page.records.map(({ content: _, ...item }) => withCategory(world, item)) }
    },
  ),

  'GET /college/content/search/detail': endpoint({ id }, ({ id: wanted }, { world }) => {
    const item = world.collegeContents.find((content) => content.id === wanted)
    return item && withCategory(world, item)
  }),
} satisfies Requests
