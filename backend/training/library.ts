import { endpoint, type Requests } from '../endpoint'
import { id, maybe, paging, text, whole } from '../fields'
import { holdsText, matches, pageOf } from '../lists'
import { Refusal } from '../refusal'

const ofActions = 2
const inOrder = 'id,asc'

export const fitnessLibraryRequests = {
  'GET /fitnessMetrics/common/search/page': endpoint(paging, (take, { world }) => {
    const page = pageOf(world.metrics, { ...take, sort: take.sort ?? inOrder })
    return { ...page, records: page.records.map(({ bodyMeasureCode: _code, ...metric }) => metric) }
  }),

  'GET /category/common/search/tree': endpoint({ categoryType: whole }, ({ categoryType }, { world }) => {
    if (categoryType !== ofActions) throw new Refusal('没有这种分类')
    return world.actionCategories
  }),
  'GET /fitnessAction/common/search/getBrandTagIdsByCategoryId': endpoint({ categoryId: id }, ({ categoryId }, { world }) => {
    const used = new Set(world.actions.filter((action) => action.categoryId === categoryId).flatMap(({ tagIds }) => tagIds))
    return world.actionTags.filter((tag) => used.has(tag.id))
  }),
  'GET /fitnessAction/common/search/page': endpoint(
    { ...paging, actionName: maybe(text), categoryId: maybe(id), brandTagId: maybe(id) },
    ({ actionName, categoryId, brandTagId, ...take }, { world }) => {
      const rows = world.actions.filter(
        (action) =>
          matches(action, { categoryId }) &&
          holdsText(action.actionName, actionName) &&
          (!brandTagId || action.tagIds.includes(brandTagId)),
      )
      const page = pageOf(rows, { ...take, sort: take.sort ?? inOrder })
      return { ...page, records: page.records.map(({ tagIds: _tags, categoryId: _category, ...action }) => action) }
    },
  ),

  'GET /fitnessRecipe/common/search/page': endpoint({ ...paging, recipeName: maybe(text) }, ({ recipeName, ...take }, { world }) =>
    pageOf(world.recipes.filter((recipe) => holdsText(recipe.recipeName, recipeName)), take),
  ),
} satisfies Requests
