import { beforeEach, describe, expect, test, vi } from 'vitest'
import { safePreviewImage } from './safe-preview-image'

const previewImage = vi.fn(({ complete }: { complete: () => void }) => complete())
const downloadFile = vi.fn(({ url, success }: { url: string; success: (reply: object) => void }) =>
  success({ statusCode: url.startsWith('gone') ? 404 : 200, tempFilePath: `local ${url}` }),
)

beforeEach(() => {
  previewImage.mockClear()
  downloadFile.mockClear()
  safePreviewImage.clearCache()
  Object.assign(uni, { previewImage, downloadFile, getSystemInfoSync: () => ({ platform: 'ios' }) })
})

describe('on iOS pictures are shown from local files', () => {
  test.each([
    ['all', ['a', 'b', 'c'], 1, ['local a', 'local b', 'local c'], 1],
    ['one missing before the chosen one', ['gone', 'b', 'c', 'd'], 2, ['local b', 'local c', 'local d'], 1],
    ['one that lies on the phone', ['a', '_doc/b'], 1, ['local a', '_doc/b'], 1],
    ['the chosen one missing', ['a', 'b', 'gone'], 2, ['local a', 'local b'], 1],
  ])('%s', async (_, urls, chosen, shown, current) => {
    await safePreviewImage.preview(urls, chosen)
    expect(previewImage).toHaveBeenCalledWith(expect.objectContaining({ urls: shown, current }))
  })

  test('a second preview waits for the first and loads nothing twice', async () => {
    await Promise.all([safePreviewImage.preview(['a', 'b']), safePreviewImage.preview(['b', 'a'])])
    expect(previewImage.mock.calls.map(([options]) => (options as { urls?: string[] }).urls)).toEqual([
      ['local a', 'local b'],
      ['local b', 'local a'],
    ])
    expect(downloadFile).toHaveBeenCalledTimes(2)
  })

  test('nothing opens when no picture could be loaded', async () => {
    await safePreviewImage.preview(['gone'])
    expect(previewImage).not.toHaveBeenCalled()
    expect(uni.showToast).toHaveBeenCalledWith(expect.objectContaining({ title: '图片加载失败' }))
  })
})

test('elsewhere the addresses open at once', async () => {
  Object.assign(uni, { getSystemInfoSync: () => ({ platform: 'android' }) })
  await safePreviewImage.preview(['a'])
  expect(previewImage).toHaveBeenCalledWith(expect.objectContaining({ urls: ['a'], current: 0 }))
  expect(downloadFile).not.toHaveBeenCalled()
})
