/*
 * Shows a coach's whole profile and saves the edited form. The form sends file keys and ids;
 * saving turns keys into URLs and ids into the records they stand for, so the detail request can
 * return the stored coach without further lookups for them.
 */
import type { CoachProfile } from '../../src/api/business'
import { endpoint, type Requests } from '../endpoint'
import { id, list, record, text, whole } from '../fields'
import { Refusal } from '../refusal'
import { coachRow, coachWith } from './coaches'

/** The records with these ids; one that isn't there is refused. */
function chosen<Row extends { id: number }>(rows: Row[], ids: number[], what: string) {
  // Keeps the order of the ids, not that of the rows, and hands back the stored objects
  // themselves. Ids 3 and 1 give rows 3 and 1; no ids give an empty list.
  return ids.map((id) => {
    const row = rows.find((entry) => entry.id === id)
    if (!row) throw new Refusal(`${what}不存在：${id}`)
    return row
  })
}

export const coachProfileRequests = {
  'GET /coach/search/detail': endpoint({ coachId: id }, ({ coachId }, { world }): CoachProfile => {
    const coach = coachWith(world, coachId)
    // The row is spread last so that its computed status wins over anything the record holds under
    // that name.
    return { ...coach, ...coachRow(world, coach) }
  }),

  'POST /coach/edit': endpoint(
    {
      id,
      staffId: id,
      wecomQrCodeUrl: text,
      displayPhotoUrlList: list(text),
      experienceYear: whole,
      jobCertificationList: list(record({ fileName: text, fileUrl: text })),
      description: text,
      sort: whole,
      classCount: whole,
      storeIds: list(id),
      courseIds: list(id),
      tagDtos: list(record({ staffId: id, category: whole, tagId: id })),
    },
    ({ id: _, staffId, storeIds, courseIds, tagDtos, ...profile }, { world }) => {
      // Copies three fields of each store into the profile, so a store renamed later keeps its old
      // name here until the next save.
      const stores = chosen(world.stores, storeIds, '门店').map(({ id, name, address }) => ({ id, name, address }))
      // Only the tag id is used; name and category come from the stored tag, not from the form.
      const tagIds = tagDtos.map(({ tagId }) => tagId)
      // The new values are all built before Object.assign runs, so an unknown course or tag
      // refuses the save with the coach still unchanged. The coach is found by staffId, and the id
      // in the form is dropped so that it can't overwrite the stored one.
      Object.assign(coachWith(world, staffId), {
        ...profile,
        wecomQrCodeUrl: world.files.urlOf(profile.wecomQrCodeUrl),
        displayPhotoUrlList: profile.displayPhotoUrlList.map((key) => world.files.urlOf(key)),
        jobCertificationList: profile.jobCertificationList.map(({ fileName, fileUrl }) => ({ fileName, fileUrl: world.files.urlOf(fileUrl) })),
        storeList: stores,
        storeName: stores.map(({ name }) => name).join('、'),
        courseList: chosen(world.teachableCourses, courseIds, '课程'),
        tagList: chosen(world.coachTags, tagIds, '标签').map(({ id, name, category }) => ({ id, name, category })),
        updateTime: world.clock.time(),
      })
    },
  ),
} satisfies Requests
