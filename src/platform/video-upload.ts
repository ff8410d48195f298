import { log } from '@/utils/log'

export interface VideoCredentials {
  accessKeyId: string
  accessKeySecret: string
  securityToken: string
}

export interface VideoUpload {
  filePath: string
  /** Whose upload it is, for the video service. */
  userId: string
  region: string
  endPoint: string
  bucket: string
  credentials: VideoCredentials
  /** Fresh ones, after the old ones have expired. */
  renewCredentials: () => Promise<VideoCredentials>
  onProgress?: (event: unknown) => void
}

type UploadEvent =
  | { type: 'started' | 'expired' | 'ended' }
  | { type: 'progress'; progress: number }
  | { type: 'succeeded'; videoId: string }
  | { type: 'failed'; message: string }

/** The video service's upload client, as the phone packages carry it. */
interface VideoUploadPlugin {
  start(settings: object, onEvent: (event: UploadEvent) => void): void
  /** Also goes on with an upload that has stopped for want of valid ones. */
  useCredentials(credentials: VideoCredentials): void
}

const eventNames = {
  started: '开始上传',
  succeeded: '上传成功',
  failed: '上传失败',
  progress: '上传进度',
  expired: '上传凭证过期',
  ended: '全部文件上传结束',
}

function requirePlugin(): VideoUploadPlugin | undefined {
  // #ifdef APP-PLUS
  return uni.requireNativePlugin('Velantra-VideoUpload')
  // #endif
  // #ifndef APP-PLUS
  return undefined
  // #endif
}

/** Gives the id under which the video service keeps the video. Browsers and HarmonyOS have no upload client. */
export function uploadToVideoService(upload: VideoUpload): Promise<string> {
  const plugin = requirePlugin()
  if (!plugin) return Promise.reject(new Error('当前设备不支持上传视频'))
  const { filePath, userId, region, endPoint, bucket, credentials, renewCredentials, onProgress } = upload
  const userData = JSON.stringify({ Vod: {} })
  return new Promise((resolve, reject) => {
    plugin.start({ filePath, userId, region, endPoint, bucket, userData, retryCount: 3, retryDuration: 2 }, (event) => {
      log('log', 'video-upload', eventNames[event.type], event)
      if (event.type === 'started') plugin.useCredentials(credentials)
      if (event.type === 'progress') onProgress?.(event)
      if (event.type === 'succeeded') resolve(event.videoId)
      if (event.type === 'failed') reject(new Error(event.message))
      if (event.type === 'expired')
        renewCredentials()
          .then((fresh) => plugin.useCredentials(fresh))
          .catch((error) => {
            log('error', 'video-upload', '刷新Token失败:', error)
            reject(error)
          })
    })
  })
}
