import { beforeEach, describe, expect, test, vi } from 'vitest'
import { openDocument } from '@/platform/document-viewer'
import { phone } from '@/test/uni-stub'
import { useDownloadFile } from './use-download-file'

vi.mock('@/platform/document-viewer', () => ({ openDocument: vi.fn() }))

type Download = { success: (reply: object) => void; fail: (error: object) => void }
let downloads: Download[]

beforeEach(() => {
  downloads = []
  vi.mocked(openDocument).mockReset()
  const downloadFile = (options: Download) => {
    downloads.push(options)
    return { onProgressUpdate: () => {} }
  }
  Object.assign(uni, { downloadFile })
})

const url = 'https://host/files/%E6%8E%92%E7%8F%AD%E8%A1%A8.pdf?signature=1'
const lastToast = () => phone().showToast.mock.lastCall?.[0].title

test('a downloaded document opens under its own name', async () => {
  const { downloadFile, isDownloading } = useDownloadFile()
  const opened = downloadFile(url)
  expect(isDownloading.value).toBe(true)
  downloads[0].success({ statusCode: 200, tempFilePath: 'local' })
  expect(await opened).toBe(true)
  expect(openDocument).toHaveBeenCalledWith('local', '排班表.pdf')
  expect(lastToast()).toBe('下载完成')
  expect(isDownloading.value).toBe(false)
})

describe('a failure is explained', () => {
  test.each([
    ['no such file', (task: Download) => task.success({ statusCode: 404, tempFilePath: '' }), '下载失败'],
    ['no network', (task: Download) => task.fail({ errMsg: 'downloadFile:fail timeout' }), '网络连接失败，请检查网络'],
  ])('%s', async (_, answer, message) => {
    const opened = useDownloadFile().downloadFile(url)
    answer(downloads[0])
    expect(await opened).toBe(false)
    expect(lastToast()).toBe(message)
  })
})

test('a second tap while one document loads starts nothing', async () => {
  const { downloadFile } = useDownloadFile()
  void downloadFile(url)
  expect(await downloadFile(url)).toBe(false)
  expect(lastToast()).toBe('正在下载中，请稍候')
  expect(downloads).toHaveLength(1)
})
