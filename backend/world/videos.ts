import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { VideoInfo } from '../../src/api/oss'
import { storageFolder, type StoredFiles } from './files'

export interface StoredVideo extends VideoInfo {
  id: string
  playUrl: string
}

export const clipSeconds = 9

/** Title and cover icon. Coaches' class videos and the college refer to them by their ids, "video-1" and on. */
const lines = [
  ['杠铃推举动作示范', 'barbell'],
  ['深蹲常见错误', 'person-simple'],
  ['跑步热身五分钟', 'person-simple-run'],
  ['产后恢复训练课实录', 'heartbeat'],
  ['私教体验课流程', 'handshake'],
  ['会员签约操作指引', 'signature'],
  ['团购券核销操作指引', 'ticket'],
  ['拉伸放松一小节', 'person-simple-tai-chi'],
]

/** What the video service knows; all play the same short clip. */
export function makeVideos(files: StoredFiles): StoredVideo[] {
  const key = `${storageFolder}/demo/clip.mp4`
  files.put(key, {
    type: 'video/mp4',
    content: () => readFileSync(fileURLToPath(new URL('./clip.mp4', import.meta.url))),
  })
  return lines.map(([title, icon], index) => ({
    id: `video-${index + 1}`,
    title,
    coverURL: files.cover(icon, index),
    duration: clipSeconds,
    playUrl: files.urlOf(key),
  }))
}
