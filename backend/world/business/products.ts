import type { CardProduct, CardTag, CourseCategory, TeachableCourse } from '../../../src/api/business'
import { cardTags, makeCardProducts } from './products-cards'
import { courseCategories, makeCourseProducts, teachableCourses, type CourseOnSale } from './products-courses'
import type { Tools } from '../tools'

export interface ProductRecords {
  cardTags: CardTag[]
  courseCategories: CourseCategory[]
  /** What coaches teach. */
  teachableCourses: TeachableCourse[]
  cardProducts: CardProduct[]
  courseProducts: CourseOnSale[]
}

export const makeProducts = (tools: Tools): ProductRecords => ({
  cardTags,
  courseCategories,
  teachableCourses,
  cardProducts: makeCardProducts(tools),
  courseProducts: makeCourseProducts(tools),
})
