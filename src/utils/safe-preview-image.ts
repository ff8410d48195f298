import { downloadFile } from './download'
import { log } from './log'

/** Address of a picture to its downloaded file, for as long as the app runs. */
const cache = new Map<string, string>()

/** One preview downloads at a time; later ones wait for their turn. */
let lastPreview: Promise<void> = Promise.resolve()

async function cached(url: string) {
  const file = cache.get(url) ?? (await downloadFile(url))
  cache.set(url, file)
  return file
}

/** Local files of the pictures; one that can't be loaded is left out. */
async function loadAll(urls: string[]) {
  const files: string[] = []
  uni.showLoading({ title: '加载中...', mask: true })
  for (const url of urls) {
    try {
      files.push(await cached(url))
    } catch (error) {
      log('error', 'safePreviewImage', `下载失败: ${url}`, error)
    }
  }
  uni.hideLoading()
  return files
}

const open = (urls: string[], current: number) =>
  new Promise<void>((resolve, reject) => {
    uni.previewImage({ urls, current, success: () => resolve(), fail: reject })
  })

async function doPreview(urls: string[], current: number) {
  const files = await loadAll(urls)
  if (files.length) await open(files, Math.min(current, files.length - 1))
  else uni.showToast({ title: '图片加载失败', icon: 'none' })
}

const isIos = () => uni.getSystemInfoSync().platform === 'ios'

/** The phone's picture viewer. On iOS it shows nothing for some addresses, so the pictures are downloaded first. */
export const safePreviewImage = {
  async preview(urls: string[] | undefined, current = 0) {
    if (!urls?.length) {
      uni.showToast({ title: '暂无图片', icon: 'none' })
      return
    }
    if (!isIos()) return open(urls, current)
    const preview = lastPreview.then(() => doPreview(urls, current))
    lastPreview = preview.catch(() => {})
    return preview
  },
  async preload(urls: string[]) {
    await loadAll(urls.filter((url) => !cache.has(url)))
  },
  clearCache: () => cache.clear(),
  clearCacheByUrl: (url: string) => void cache.delete(url),
  getCacheSize: () => cache.size,
  isCached: (url: string) => cache.has(url),
  getCachedPath: (url: string) => cache.get(url),
}
