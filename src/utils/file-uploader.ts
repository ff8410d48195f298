import { ossApi, type ImageUploadInfo, type OssSignature } from '@/api/oss'
import { uploadToVideoService } from '@/platform/video-upload'
import { getFileExtensionAdvanced, uuid } from './file-name'
import { log } from './log'

/** A picked file: the first address that is set is where it lies on the phone. */
export interface LocalFile {
  url?: string
  path?: string
  tempFilePath?: string
  name?: string
}

export interface UploadOptions {
  type?: 'image' | 'video'
  /** Whether the result's address is signed; images only. */
  isSignedUrl?: boolean
  onProgress?: (event: unknown, file: LocalFile) => void
}

export interface UploadResult {
  data: {
    /** To show it with. */
    url: string
    /** To save it by: the object key, or a video's id. */
    path: string
    name?: string
  }
}

/** Brand and staff member, for the video service. */
type Uploader = { brandId?: number; staffId?: number }

const uploadForm = (key: string, signature: OssSignature) => ({
  key,
  policy: signature.policy ?? '',
  'x-oss-signature-version': signature.xossSignatureVersion ?? '',
  'x-oss-credential': signature.xossCredential ?? '',
  'x-oss-date': signature.xossDate ?? '',
  'x-oss-signature': signature.xossSignature ?? '',
  'x-oss-security-token': signature.xossSecurityToken ?? '',
  success_action_status: '200',
})

const localPathOf = (file: LocalFile) => file.url || file.path || file.tempFilePath || ''

function newObjectKey(file: LocalFile, folder: string) {
  const extension = getFileExtensionAdvanced(localPathOf(file)) || getFileExtensionAdvanced(file.name)
  return folder.replace(/([^/])$/, '$1/') + uuid() + (extension && `.${extension}`)
}

/** Sends picked files straight to the file storage; records are then saved with the key of the result. */
export class FileUploader {
  /** Signed once, and anew after an upload that failed: it may have expired. Uploads that start together share the request. */
  private imageInfo?: Promise<Required<ImageUploadInfo>>

  /** main.ts connects the session, so that this file stands below the stores. */
  whoUploads: () => Uploader = () => ({})

  private readonly underWay = new Set<Promise<unknown>>()

  uploadFile = (file: LocalFile, options: UploadOptions = {}): Promise<UploadResult> => {
    const upload = this.send(file, options)
    this.underWay.add(upload)
    const end = () => this.underWay.delete(upload)
    upload.then(end, end)
    return upload
  }

  /**
   * Waits until no file is on its way and the fields know theirs: what is sent before would lack them.
   * False when one of them didn't arrive.
   */
  uploadsSettled = async () => {
    let isWhole = true
    while (this.underWay.size) {
      const uploads = await Promise.allSettled(this.underWay)
      isWhole &&= uploads.every(({ status }) => status === 'fulfilled')
      await new Promise((resolve) => setTimeout(resolve))
    }
    return isWhole
  }

  private send(file: LocalFile, options: UploadOptions): Promise<UploadResult> {
    const { type = 'image' } = options
    if (type === 'image') {
      const old = this.imageInfo
      return this.uploadImage(file, options).catch((error) => {
        if (!old || old === this.imageInfo) this.imageInfo = undefined // else another upload has asked anew
        // A signature lasts for hours, the app runs for days: nobody is to notice.
        if (old && error?.errMsg === 'uploadFile:fail 403') return this.send(file, options)
        throw error
      })
    }
    if (type === 'video') return this.uploadVideo(file, options)
    return Promise.reject(new Error(`上传类型 ${type} 支持的 STS 签名接口不存在`))
  }

  private async uploadImage(file: LocalFile, { isSignedUrl = true, onProgress }: UploadOptions) {
    this.imageInfo ??= requestImageInfo()
    const { ossSignature, content, fileEndpoint } = await this.imageInfo
    const key = newObjectKey(file, content)
    const report = onProgress && ((event: unknown) => onProgress(event, file))
    await post(fileEndpoint, localPathOf(file), uploadForm(key, ossSignature), report)
    const url = isSignedUrl ? await signedUrlOf(key) : fileEndpoint + key
    return { data: { url, path: key, name: file.name } }
  }

  private async uploadVideo(file: LocalFile, { onProgress }: UploadOptions) {
    const { data } = await ossApi.getVideoStsToken({ refreshTag: 0 })
    if (!data?.ossToken) throw new Error('上传失败')
    const { brandId, staffId } = this.whoUploads()
    const filePath = localPathOf(file)
    const videoId = await uploadToVideoService({
      filePath,
      userId: brandId && staffId ? `${brandId}-${staffId}` : uuid(),
      region: data.regionId || 'cn-shanghai',
      endPoint: data.endPoint,
      bucket: data.bucket,
      credentials: data.ossToken,
      renewCredentials: async () => (await ossApi.getVideoStsToken({ refreshTag: 1 })).data.ossToken,
      onProgress: onProgress && ((event) => onProgress(event, file)),
    })
    return { data: { url: filePath, path: videoId, name: file.name } }
  }
}

async function requestImageInfo() {
  const { data } = await ossApi.ossGetToken({ refreshTag: 0 })
  if (!data?.fileEndpoint) throw new Error('上传URL不能为空')
  return { ossSignature: data.ossSignature ?? {}, content: data.content ?? '', fileEndpoint: data.fileEndpoint }
}

function post(url: string, filePath: string, formData: object, onProgress?: (event: unknown) => void) {
  return new Promise<void>((resolve, reject) => {
    const refuse = (error: { errMsg?: string }) => {
      log('error', 'file-uploader', 'uploadFile error', error)
      reject(error)
    }
    const task = uni.uploadFile({
      url,
      filePath,
      name: 'file',
      formData,
      success: ({ statusCode }) =>
        statusCode >= 200 && statusCode < 300 ? resolve() : refuse({ errMsg: `uploadFile:fail ${statusCode}` }),
      fail: refuse,
    })
    if (onProgress) task.onProgressUpdate(onProgress)
  })
}

async function signedUrlOf(key: string) {
  const { data } = await ossApi.getSignedUrls({ objectNames: [key] })
  const url = data?.[key]
  if (!url) throw new Error('文件上传后没有找到')
  return url
}

/** The app's one uploader. */
export const fileUploader = new FileUploader()
export const { uploadFile, uploadsSettled } = fileUploader
