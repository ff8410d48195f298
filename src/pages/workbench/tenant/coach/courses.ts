import type { CourseMention } from '@/api/business'
import { getBillingModeName, getTeachingMethodName } from '@/utils/business-labels'
import type { GridCell } from '@/utils/grid'
import { isSameId } from '@/utils/same-id'

/** A course as the coach pages know it: its id is text everywhere, so that a chosen one is found again. */
export type CoachCourse = Omit<CourseMention, 'id' | 'name' | 'courseId' | 'courseName'> & {
  id: string
  name: string
}

/** Courses come with id and name, or with courseId and courseName; what has neither id is none. */
export const readCourses = (courses: CourseMention[] = []): CoachCourse[] =>
  courses.flatMap(({ id, courseId, name, courseName, ...course }) => {
    const key = id || courseId
    return key ? [{ ...course, id: String(key), name: name || courseName || '' }] : []
  })

/** What all of these coaches teach already. */
export function sharedCourses(lists: (CourseMention[] | undefined)[]): CoachCourse[] {
  const [first = [], ...others] = lists.map(readCourses)
  return first.filter(({ id }) => others.every((courses) => courses.some((course) => isSameId(course.id, id))))
}

const billingMode = ({ cardTag, courseDuration, cardTagName }: CoachCourse) =>
  getBillingModeName(Number(cardTag || courseDuration)) || cardTagName || '按节'

export const courseFacts = (course: CoachCourse): GridCell[] => [
  { label: '分类:', value: course.categoryName || '--' },
  { label: '属性:', value: '私教课' },
  { label: '授课:', value: billingMode(course) },
  { label: '课种:', value: getTeachingMethodName(course.teachingMethod) || '--' },
  { label: '时长:', value: `${course.duration ?? '--'}分钟` },
]
