import { ref, watch } from 'vue'
import type { UploadBeforePreviewOption, UploadFile, UploadFileItem, UploadMethod } from 'wot-design-uni/components/wd-upload/types'
import { tellFailedUploads } from '@/hooks/use-uploads'
import { uploadFile, type UploadOptions } from '@/utils/file-uploader'
import { safePreviewImage } from '@/utils/safe-preview-image'
import { settleTile, storedFile, tilesFor, type StoredFile } from './stored-files'

type Reports = Parameters<UploadMethod>[2]
interface UploadWays {
  type?: UploadOptions['type']
  /** What to do with the file before it is sent. */
  prepare?: (tile: UploadFileItem) => Promise<void>
}

/** What the tile of a picture says whose cutting was called off: nobody misses it. */
export const leftUncut = '取消裁剪'

/** The tiles of an upload control: those of its value, and those of files that are on their way or failed. */
export function useUploadTiles(files: () => StoredFile[]) {
  const tiles = ref<UploadFile[]>([])
  watch(files, (next) => (tiles.value = tilesFor(next, tiles.value)), { immediate: true, deep: true })
  tellFailedUploads(() => tiles.value.some(({ status, error }) => status === 'fail' && error !== leftUncut))

  /** Sends a tile's file to the storage. The tile tells how far it is or why it failed; a failure rejects as well. */
  async function upload(tile: UploadFileItem, reports: Reports, { type, prepare }: UploadWays = {}): Promise<StoredFile> {
    try {
      await prepare?.(tile)
      const onProgress = (event: unknown) => reports.onProgress(event as UniApp.OnProgressUpdateResult, tile)
      const { data } = await uploadFile(tile, { type, onProgress })
      if (!data?.url || !data.path) throw new Error('上传失败')
      reports.onSuccess({ data, statusCode: 200 } as never, tile, {})
      tiles.value = settleTile(tiles.value, tile, { status: 'success', response: data })
      return storedFile({ ...tile, response: data })
    } catch (failure) {
      const message = (failure as Partial<Error> | undefined)?.message || '上传失败'
      reports.onError({ errMsg: message, message } as never, tile, {})
      tiles.value = settleTile(tiles.value, tile, { status: 'fail', error: message })
      throw failure
    }
  }

  return { tiles, upload }
}

/** Pictures open in the app's own viewer; videos and documents in the kit's. */
export function previewTile({ file, imgList, resolve }: UploadBeforePreviewOption) {
  const index = imgList.indexOf(file.url)
  if (index < 0) return resolve(true)
  safePreviewImage.preview(imgList, index)
  resolve(false)
}
