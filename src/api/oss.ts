import { requestGet } from '@/utils/request'

/** The policy that the back end signs for image uploads. */
export interface OssSignature {
  policy?: string
  xossSignatureVersion?: string
  xossCredential?: string
  xossDate?: string
  xossSignature?: string
  xossSecurityToken?: string
}

export interface ImageUploadInfo {
  ossSignature: OssSignature
  /** Folder of new objects. */
  content?: string
  /** Takes the uploads; followed by a key it is the plain address of the file. */
  fileEndpoint?: string
}

/** Temporary credentials for the video service. */
export interface VideoUploadToken {
  accessKeyId: string
  accessKeySecret: string
  securityToken: string
}

export interface VideoUploadInfo {
  ossToken: VideoUploadToken
  regionId?: string
  endPoint: string
  bucket: string
  content?: string
  fileEndpoint?: string
}

export interface VideoInfo {
  coverURL: string
  /** Comes before the other. */
  videoCoverUrl?: string
  /** Seconds. */
  duration: number
  title: string
}

export const ossApi = {
  ossGetToken: (data: { refreshTag: number }) => requestGet<ImageUploadInfo>({ url: '/oss/getSignature', data }),
  /** Object key to signed address; a key without a file is missing. */
  getSignedUrls: (data: { objectNames: string[] }) =>
    requestGet<Record<string, string | undefined> | null>({ url: '/oss/getSignedUrls', data }),
  getPlayInfo: (data: { videoId: string }) =>
    requestGet<string | null>({ url: '/oss/getPlayInfo', data, preventDuplicate: false }),
  /** By video id; unknown ones are missing. */
  getVideoInfo: (data: { videoIds: string[] }) =>
    requestGet<Record<string, VideoInfo | undefined> | null>({
      url: '/oss/getVideoInfo',
      data,
      preventDuplicate: false,
    }),
  getVideoStsToken: (data: { refreshTag: number }) => requestGet<VideoUploadInfo>({ url: '/oss/getVodStsToken', data }),
}
