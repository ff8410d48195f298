/*
 * Runs coach, tag and video requests through a signed-in test client and reads the results back
 * through other requests. The first test saves an unchanged profile and then adds a tag to it; the
 * second reorders videos and deletes one. Within a test the steps build on each other, so their
 * order matters.
 */
import { expect, test } from 'vitest'
import type { CoachProfile, CoachTag } from '../../src/api/business'
import type { PageResult } from '../../src/utils/request'
import { signedIn } from '../test-client'

const headOffice = '10000001001'
/**
 * The staffId of the coach whose profile is edited; the detail request takes it under the name
 * coachId.
 */
const coachId = 1014

/** The profile as the form sends it. */
function formOf(coach: CoachProfile, keyOf: (url: string) => string) {
  // Reading gives URLs and whole records, while saving takes file keys and ids, so this turns one
  // into the other. The assertions need a coach whose photo, certificate, store, course and tag
  // lists are all present.
  const { id, staffId, experienceYear, description, sort, classCount } = coach
  return {
    ...{ id, staffId, experienceYear, description, sort, classCount },
    wecomQrCodeUrl: coach.wecomQrCodeUrl && keyOf(coach.wecomQrCodeUrl),
    displayPhotoUrlList: coach.displayPhotoUrlList!.map(keyOf),
    jobCertificationList: coach.jobCertificationList!.map(({ fileName, fileUrl }) => ({ fileName, fileUrl: fileUrl && keyOf(fileUrl) })),
    storeIds: coach.storeList!.map((store) => store.id),
    courseIds: coach.courseList!.map((course) => course.id),
    tagDtos: coach.tagList!.map((tag) => ({ staffId, category: tag.category, tagId: tag.id })),
  }
}

test('a profile saved as it was loaded stays the same, and its tags count where it carries them', () => {
  const { world, send } = signedIn(headOffice)
  const detail = () => send<CoachProfile>('GET /coach/search/detail', { coachId })
  const before = detail()
  const form = formOf(before, (url) => world.files.keyOf(url))
  send('POST /coach/edit', form)
  // Saving sets updateTime, so that is the one field allowed to differ. The clock must read the
  // same here as it did during the save.
  expect(detail()).toEqual({ ...before, updateTime: world.clock.time() })

  const tag = { name: '拳击体能', category: 2 }
  send('POST /coachTag/edit/add', { ...tag, isHot: 2, status: 1, addWay: 2 })
  // The same name in the same category is refused; toThrow needs just a part of the message.
  expect(() => send('POST /coachTag/edit/add', { ...tag, isHot: 2, status: 1, addWay: 2 })).toThrow('已有同名标签')
  // Adding returns nothing, so the new id is fetched by name and category.
  const [{ id: tagId }] = send<CoachTag[]>('GET /coachTag/common/findTagList', tag)
  send('POST /coach/edit', { ...form, courseIds: [3001], tagDtos: [{ staffId: coachId, category: 2, tagId }] })
  // The count is worked out from the profiles, so it is 1 as soon as this one coach carries the
  // tag.
  expect(send<PageResult<CoachTag>>('GET /coachTag/search/page', { page: 0, size: 10, name: tag.name }).records).toMatchObject([
    { ...tag, number: 1, createUserName: '林若溪' },
  ])
  expect(detail()).toMatchObject({ courseList: [{ id: 3001 }], tagList: [{ id: tagId, ...tag }] })
})

test("a coach's videos keep their ids, and one that is deleted is gone", () => {
  const { world, send } = signedIn(headOffice)
  const coach = world.coaches.find(({ classVideoList = [] }) => classVideoList.length > 1)!
  const { staffId } = coach
  const videos = () => send<CoachProfile>('GET /coach/search/detail', { coachId: staffId }).classVideoList!
  const [first, second] = videos()
  const entry = { coverImage: '', videoName: '推举', duration: 9 }
  // The two videos go back in swapped order with a new name and cover, leaving the URL as the sole
  // link to their old ids.
  send('POST /coachVideo/edit', { staffId, videoList: [{ ...entry, videoUrl: second.videoUrl }, { ...entry, videoUrl: first.videoUrl }] })
  expect(videos().map(({ id, videoName }) => [id, videoName])).toEqual([[second.id, '推举'], [first.id, '推举']])

  send('GET /coachVideo/edit/deleteVideoById', { id: second.id })
  const { records } = send<PageResult<CoachProfile>>('GET /coachVideo/search/page', { page: 0, size: 10, staffId })
  // The edit replaced the whole list with two videos, so one is left however many the coach had at
  // first.
  expect(records).toMatchObject([{ staffId, count: 1 }])
})
