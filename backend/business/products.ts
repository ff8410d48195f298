import type { CardProduct, CourseProduct } from '../../src/api/business'
import { ShelfStatus } from '../../src/utils/enumerations/product'
import { endpoint, type Requests } from '../endpoint'
import { id, ids, maybe, paging, text, whole } from '../fields'
import { holdsText, isOneOf, matches, pageOf } from '../lists'
import type { CourseOnSale } from '../world/business/products-courses'
import { isSoldIn } from '../world/business/products-shelf'

const cardFilters = {
  ...paging,
  name: maybe(text),
  useStoreType: maybe(whole),
  cardKind: maybe(whole),
  cardType: maybe(whole),
  cardTag: maybe(whole),
  saleStatus: maybe(whole),
  saleStoreId: maybe(id),
}

interface PickerFilters {
  name?: string
  saleStoreId?: number
  spuIds?: number[]
  excludeCardTypes?: number[]
}

const isOffered = (
  product: CardProduct | CourseProduct,
  { name, saleStoreId, spuIds, excludeCardTypes }: PickerFilters,
) =>
  holdsText(product.name, name) &&
  isSoldIn(product, saleStoreId) &&
  isOneOf(product.spuId, spuIds) &&
  !excludeCardTypes?.includes(product.cardType)

const cardDetail = endpoint({ spuId: id }, ({ spuId }, { world }) =>
  world.cardProducts.find((card) => card.spuId === spuId),
)
const cardTags = endpoint({}, (_, { world }) => world.cardTags)
/** Whoever asks for courses knows that they are. */
const showCourse = ({ categoryLevel2: _category, ...course }: CourseOnSale): CourseProduct => course
const courseCategories = endpoint({}, (_, { world }) => world.courseCategories)

export const productRequests = {
  'GET /card/search/page': endpoint(
    { ...cardFilters, saleStoreType: maybe(whole), memberSaleStatus: maybe(whole) },
    ({ page, size, sort, keyword: _, name, saleStoreId, ...codes }, { world }) => {
      const rows = world.cardProducts.filter((card) => matches(card, codes) && isOffered(card, { name, saleStoreId }))
      return pageOf(rows, { page, size, sort })
    },
  ),
  'GET /card/common/page': endpoint(
    { ...cardFilters, spuIds: maybe(ids), excludeCardTypes: maybe(ids) },
    ({ page, size, sort, keyword: _, name, saleStoreId, spuIds, excludeCardTypes, ...codes }, { world }) => {
      const filters = { name, saleStoreId, spuIds, excludeCardTypes }
      const rows = world.cardProducts.filter((card) => matches(card, codes) && isOffered(card, filters))
      return pageOf(rows, { page, size, sort })
    },
  ),
  'POST /card/common/list': endpoint({ cardType: maybe(whole) }, (codes, { world }) =>
    world.cardProducts.filter((card) => matches(card, codes)),
  ),
  'GET /card/search/detail': cardDetail,
  'GET /card/common/detail': cardDetail,
  'GET /card/search/productCardTag/list': cardTags,
  'GET /card/common/productCardTag/list': cardTags,

  'GET /ptBusinessCourseCard/common/page': endpoint(
    {
      ...paging,
      name: maybe(text),
      categoryId: maybe(id),
      categoryCode: maybe(text),
      teachingMethod: maybe(whole),
      cardType: maybe(whole),
      cardTag: maybe(whole),
      cardSaleForm: maybe(whole),
      saleStoreType: maybe(whole),
      saleStatus: maybe(whole),
      spuIds: maybe(ids),
      excludeCardTypes: maybe(ids),
      includeOffShelf: maybe(whole),
      saleStoreId: maybe(id),
      storeId: maybe(id),
    },
    (take, { world }) => {
      const { page, size, sort, keyword: _, name, spuIds, excludeCardTypes, includeOffShelf, ...rest } = take
      const { saleStoreId, storeId, ...codes } = rest
      const filters = { name, saleStoreId: saleStoreId ?? storeId, spuIds, excludeCardTypes }
      const rows = world.courseProducts.filter(
        (course) =>
          matches(course, codes) && isOffered(course, filters) && (includeOffShelf || course.saleStatus !== ShelfStatus.OUT),
      )
      return pageOf(rows.map(showCourse), { page, size, sort })
    },
  ),
  'GET /ptBusinessCourseCard/common/productCourseCard/detail': endpoint({ spuId: id }, ({ spuId }, { world }) =>
    world.courseProducts.filter((course) => course.spuId === spuId).map(showCourse).at(0),
  ),
  'GET /ptBusinessCourse/common/productCourseListAll': endpoint(
    { cardType: whole, includeOffShelf: maybe(whole), courseIds: maybe(ids), storeId: maybe(id) },
    ({ cardType, includeOffShelf, courseIds, storeId }, { world }) =>
      world.courseProducts
        .filter(
          (course) =>
            course.cardType === cardType &&
            isSoldIn(course, storeId) &&
            (includeOffShelf || course.saleStatus !== ShelfStatus.OUT) &&
            (!courseIds?.length || course.courseList.some(({ courseId }) => courseIds.includes(courseId))),
        )
        .map(showCourse),
  ),
  'GET /ptBusinessCourse/common/coursePageList': endpoint(
    { ...paging, name: maybe(text), categoryId: maybe(id), teachingMethod: maybe(whole) },
    ({ name, categoryId, teachingMethod, ...order }, { world }) => {
      const rows = world.teachableCourses.filter(
        (course) => matches(course, { categoryId, teachingMethod }) && holdsText(course.name, name),
      )
      return pageOf(rows, order)
    },
  ),
  'GET /ptBusinessCourseCard/common/categoryList': courseCategories,
  'GET /common/productCourseCategoryListAll': courseCategories,
  'GET /ptBusinessCourse/common/courseListAll': endpoint({ useStoreId: maybe(id) }, ({ useStoreId }, { world }) => {
    const products = world.courseProducts.filter((product) => isSoldIn(product, useStoreId))
    const usable = new Set(products.flatMap(({ courseList }) => courseList.map(({ courseId }) => courseId)))
    return world.teachableCourses.filter((course) => usable.has(course.id)).map(({ courseId, name }) => ({ courseId, name }))
  }),
} satisfies Requests
