import { expect, test } from 'vitest'
import { readCourses, sharedCourses } from './courses'

test.each([
  ['an id that is text stays', { id: '12', name: '增肌' }, [{ id: '12', name: '增肌' }]],
  ['older names are read', { courseId: 12, courseName: '增肌' }, [{ id: '12', name: '增肌' }]],
  ['without a name it is still the course', { id: 12, duration: 60 }, [{ id: '12', name: '', duration: 60 }]],
  ['without an id it is none', { name: '增肌' }, []],
])('%s', (_, course, courses) => {
  expect(readCourses([course])).toEqual(courses)
})

test.each([
  ['what all of them teach', [[11, 12], [12, 13], [12]], ['12']],
  ['nothing as soon as one teaches nothing', [[11, 12], undefined], []],
  ['all courses of a single one', [[11, 12]], ['11', '12']],
])('coaches share %s', (_, lists, ids) => {
  const courses = lists.map((list) => list?.map((courseId) => ({ courseId, name: `${courseId}` })))
  expect(sharedCourses(courses).map(({ id }) => id)).toEqual(ids)
})
