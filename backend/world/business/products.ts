import type { CardProduct, CardTag, CourseCategory, CourseProduct, TeachableCourse } from '../../../src/api/business'
import { cardTags, makeCardProducts } from './products-cards'
import { courseCategories, makeCourseProducts, teachableCourses } from './products-courses'
import type { Tools } from '../tools'

export interface ProductRecords {
  cardTags: CardTag[]
  courseCategories: CourseCategory[]
  /** What coaches teach. */
  teachableCourses: TeachableCourse[]
  cardProducts: CardProduct[]
  courseProducts: CourseProduct[]
}

export const makeProducts = (tools: Tools): ProductRecords => ({
  cardTags,
  courseCategories,
  teachableCourses,
  cardProducts: makeCardProducts(tools),
  courseProducts: makeCourseProducts(tools),
})
