import { requestGet, type PageQuery, type PageResult } from '@/utils/request'

/** What a goal can be measured by. */
export interface FitnessMetric {
  id: number
  name: string
  unit?: string
}

export interface FitnessAction {
  id: number
  actionName: string
  /** ActionType. */
  actionType: number
  thumbnailUrl?: string
  /** The part of the body it trains. */
  categoryName?: string
  /** Per repetition. */
  caloriesBurned?: number
  /** What a plan starts with. */
  sets?: number
  reps?: number
  restSeconds?: number
}

export interface Recipe {
  id: number
  recipeName: string
  coverImage?: string[]
}

interface ActionQuery extends PageQuery {
  actionName?: string
  categoryId?: number | string
  brandTagId?: number | string
}

const actionCategories = 2

/** What plans, goals and reviews are put together from. The brand keeps it; here it is only read. */
export const fitnessLibraryApi = {
  metricPage: (data: PageQuery) =>
    requestGet<PageResult<FitnessMetric>>({ url: '/fitnessMetrics/common/search/page', data, showLoading: false }),
  actionPage: (data: ActionQuery) =>
    requestGet<PageResult<FitnessAction>>({ url: '/fitnessAction/common/search/page', data, showLoading: false }),
  actionCategoryTree: () =>
    requestGet<{ id: number; title: string }[]>({
      url: '/category/common/search/tree',
      data: { categoryType: actionCategories },
      showLoading: false,
    }),
  /** The tags that actions of one category carry. */
  brandTagListByCategoryId: (data: { categoryId: number | string }) =>
    requestGet<{ id: number; name: string }[]>({
      url: '/fitnessAction/common/search/getBrandTagIdsByCategoryId',
      data,
      showLoading: false,
    }),
}

export const getRecipePage = (data: PageQuery & { recipeName?: string }) =>
  requestGet<PageResult<Recipe>>({ url: '/fitnessRecipe/common/search/page', data, showLoading: false })
