import { inject, onUnmounted, provide, type InjectionKey } from 'vue'
import { uploadsSettled } from '@/utils/file-uploader'

type HasFailed = () => boolean
const key: InjectionKey<Set<HasFailed>> = Symbol('upload fields')

/**
 * For whoever saves what the upload fields below hold: waits until no file is on its way.
 * False, and says so, when one of them didn't arrive, or an earlier failure still stands in its field.
 */
export function useUploadsSettled() {
  const fields = new Set<HasFailed>()
  provide(key, fields)
  return async () => {
    const isWhole = (await uploadsSettled()) && ![...fields].some((hasFailed) => hasFailed())
    if (!isWhole) uni.showToast({ title: '有文件上传失败，请重试或移除', icon: 'none' })
    return isWhole
  }
}

/** An upload field tells those who save it whether a file in it has failed. */
export function tellFailedUploads(hasFailed: HasFailed) {
  const fields = inject(key, undefined)
  fields?.add(hasFailed)
  onUnmounted(() => fields?.delete(hasFailed))
}
