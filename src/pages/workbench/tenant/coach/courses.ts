import type { TeachableCourse } from '@/api/business'

/** A course as the coach pages know it: its id is text everywhere, so that a chosen one is found again. */
export type CoachCourse = Partial<Omit<TeachableCourse, 'id' | 'name' | 'courseId' | 'courseName'>> & {
  id: string
  name: string
}

/** Courses come with id and name, or with courseId and courseName; what has neither id is none. */
export const readCourses = (courses: Partial<TeachableCourse>[] = []): CoachCourse[] =>
  courses.flatMap(({ id, courseId, name, courseName, ...course }) => {
    const key = id || courseId
    return key ? [{ ...course, id: String(key), name: name || courseName || '' }] : []
  })
