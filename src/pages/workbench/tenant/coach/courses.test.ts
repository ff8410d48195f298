import { expect, test } from 'vitest'
import { readCourses } from './courses'

test.each([
  ['an id that is text stays', { id: '12', name: '增肌' }, [{ id: '12', name: '增肌' }]],
  ['older names are read', { courseId: 12, courseName: '增肌' }, [{ id: '12', name: '增肌' }]],
  ['without a name it is still the course', { id: 12, duration: 60 }, [{ id: '12', name: '', duration: 60 }]],
  ['without an id it is none', { name: '增肌' }, []],
])('%s', (_, course, courses) => {
  expect(readCourses([course as object])).toEqual(courses)
})
