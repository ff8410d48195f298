/*
 * Lists coaches with the number of their videos, replaces a coach's videos and deletes one. Videos
 * have no store of their own: they sit in each coach's classVideoList, yet their ids are drawn
 * from one series across all coaches, because deletion names a video by id alone.
 */
import { endpoint, type Requests } from '../endpoint'
import { id, list, maybe, paging, record, text, whole } from '../fields'
import { pageOf } from '../lists'
import { Refusal } from '../refusal'
import { coachesIn, coachRow, coachWith } from './coaches'

export const coachVideoRequests = {
  'GET /coachVideo/search/page': endpoint(
    { ...paging, staffId: maybe(id), storeId: maybe(id) },
    ({ page, size, sort, staffId, storeId }, { world }) => {
      const coaches = coachesIn(world, storeId).filter((coach) => !staffId || coach.staffId === staffId)
      // A coach without a video list counts as 0.
      const rows = coaches.map((coach) => ({ ...coachRow(world, coach), count: coach.classVideoList?.length ?? 0 }))
      return pageOf(rows, { page, size, sort })
    },
  ),

  'POST /coachVideo/edit': endpoint(
    { staffId: id, videoList: list(record({ coverImage: text, videoName: text, videoUrl: text, duration: whole })) },
    ({ staffId, videoList }, { world }) => {
      const coach = coachWith(world, staffId)
      const known = coach.classVideoList ?? []
      // The highest id among all coaches, or 0 when there are no videos, which makes the first id
      // 1.
      let lastId = Math.max(0, ...world.coaches.flatMap(({ classVideoList = [] }) => classVideoList.map((video) => video.id)))
      // Replaces the whole list, so a video that isn't sent is gone. A URL the coach already has
      // keeps its id; others count up. With 12 as the highest, a known video 5 and two new ones
      // get 5, 13 and 14.
      coach.classVideoList = videoList.map((video) => ({
        ...video,
        id: known.find(({ videoUrl }) => videoUrl === video.videoUrl)?.id ?? ++lastId,
        coverUrl: world.files.urlOf(video.coverImage),
      }))
    },
  ),

  'GET /coachVideo/edit/deleteVideoById': endpoint({ id }, (take, { world }) => {
    // The request doesn't name the coach, so the owner is searched for among all of them.
    const coach = world.coaches.find(({ classVideoList }) => classVideoList?.some((video) => video.id === take.id))
    if (!coach) throw new Refusal('视频不存在')
    coach.classVideoList = coach.classVideoList!.filter((video) => video.id !== take.id)
  }),
} satisfies Requests
