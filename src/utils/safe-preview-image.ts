import { downloadFile } from './download'
import { log } from './log'

/** Address of a picture to its downloaded file, for as long as the app runs. */
const cache = new Map<string, string>()

/** One preview downloads at a time; later ones wait for their turn. */
let lastPreview: Promise<void> = Promise.resolve()

async function cached(url: string) {
  if (/^([/_]|file:)/.test(url)) return url // it lies on the phone: chosen just now, or the app's own
  const file = cache.get(url) ?? (await downloadFile(url))
  cache.set(url, file)
  return file
}

/** Local files of the pictures and their places in the list; one that can't be loaded is left out. */
async function loadAll(urls: string[]) {
  const pictures: { file: string; index: number }[] = []
  uni.showLoading({ title: '加载中...', mask: true })
  for (const [index, url] of urls.entries()) {
    try {
      pictures.push({ file: await cached(url), index })
    } catch (error) {
      log('error', 'safePreviewImage', `下载失败: ${url}`, error)
    }
  }
  uni.hideLoading()
  return pictures
}

const open = (urls: string[], current: number) =>
  new Promise<void>((resolve) => {
    const fail = (error: unknown) => log('error', 'safePreviewImage', '图片预览失败:', error)
    uni.previewImage({ urls, current, fail, complete: () => resolve() })
  })

async function doPreview(urls: string[], current: number) {
  const pictures = await loadAll(urls)
  if (!pictures.length) return void uni.showToast({ title: '图片加载失败', icon: 'none' })
  // The picture that was tapped, the next one when it is missing, else the last.
  const first = pictures.findIndex(({ index }) => index >= current)
  await open(
    pictures.map(({ file }) => file),
    first < 0 ? pictures.length - 1 : first,
  )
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
    lastPreview = lastPreview.then(() => doPreview(urls, current))
    return lastPreview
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
