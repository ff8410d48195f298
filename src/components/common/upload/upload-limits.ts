import type { UploadFileType } from 'wot-design-uni/components/wd-upload/types'

const megabyte = 1024 * 1024
export const toBytes = (megabytes: number) => megabytes * megabyte

/** The largest file in MB: as configured, else 5 for what is expressly pictures and 50 for the rest. */
export const sizeLimit = ({ maxSize, accept }: { maxSize?: number; accept?: string }) =>
  maxSize || (accept === 'image' ? 5 : 50)

const names = {
  image: /\.(jpe?g|png|gif|webp|bmp|svg)$/i,
  video: /\.(mp4|mpeg|mov|avi|mkv|webm|ogg)$/i,
}

interface ChosenFile {
  type?: string
  name?: string
  path?: string
}

const isKind = (kind: 'image' | 'video', { type = '', name, path = '' }: ChosenFile) =>
  type.startsWith(kind) || names[kind].test(name || path)

export function isAccepted(file: ChosenFile, accept: UploadFileType | string) {
  if (!file.type) return false
  switch (accept) {
    case 'all':
    case 'file':
      return true
    case 'image':
    case 'video':
      return isKind(accept, file)
    case 'media':
      return isKind('image', file) || isKind('video', file)
    default:
      return false
  }
}

/** Videos go to the video service, everything else to the file storage. */
export const uploadKind = (file: ChosenFile & { url?: string }, accept: string) =>
  accept === 'video' || (accept !== 'image' && names.video.test(file.name || file.url || '')) ? 'video' : 'image'
