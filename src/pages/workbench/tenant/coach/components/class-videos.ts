import type { CoachProfile, CoachVideo } from '@/api/class/coaches'
import type { VideoInfo } from '@/api/oss'
import { minutesAndSeconds } from '@/utils/date'
import { toNumberOr } from '@/utils/decimal'
import { urlToObjectKey } from '@/utils/stored-file'

/** A class video while it is looked at or changed. */
export interface VideoRow {
  /** Of the record; a video that isn't saved yet has none. */
  id?: number
  name: string
  /** In the video service. */
  videoId: string
  /** The stored file's key; the cover that the service made has none. */
  coverImage: string
  /** To show. */
  coverUrl: string
  duration: number
}

export const unnamed = '默认视频名称'

export const readVideos = (videos: CoachVideo[] = []): VideoRow[] =>
  videos.map(({ id, videoName, videoUrl, coverImage, coverUrl, duration }) => ({
    id,
    name: videoName || unnamed,
    videoId: videoUrl || '',
    coverImage: coverImage || '',
    coverUrl: coverUrl || coverImage || '',
    duration: toNumberOr(duration),
  }))

/** What the video service knows, where the record says nothing. */
export function fillIn(row: VideoRow, info: VideoInfo | undefined) {
  if (!info) return
  row.coverUrl ||= info.coverURL || ''
  row.duration ||= toNumberOr(info.duration)
  if (row.name === unnamed && info.title) row.name = info.title
}

export const videoBody = ({ coverImage, name, videoId, duration }: VideoRow) => ({
  coverImage: urlToObjectKey(coverImage),
  videoName: name.trim(),
  videoUrl: videoId,
  duration,
})

/** Why the list can't be saved. */
export function videoFault(rows: VideoRow[]) {
  if (rows.some(({ videoId }) => !videoId)) return '存在未上传完成的视频'
  return rows.some(({ name }) => !name.trim()) ? '视频名称不能为空' : ''
}

export const videoLength = (seconds: number) => minutesAndSeconds(Math.max(0, Math.floor(seconds)))

/** Where the coach works, or else teaches. */
export function coachStores({ workStoreList, storeList, storeName }: CoachProfile) {
  const names = [workStoreList?.map((store) => store.storeName), storeList?.map(({ name }) => name)]
  return names.map((list) => list?.filter(Boolean).join('、')).find(Boolean) || storeName || '-'
}
