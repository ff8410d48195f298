import { beforeEach, expect, it, vi } from 'vitest'
import { missingPicture, pictureData } from './picture-data'
import { connectSession } from './request'

vi.mock('./environment', () => ({
  activeEnv: { apiBaseUrl: 'https://api.velantra.example/api', saasUrl: '' },
  storageDomain: 'storage.velantra.example',
}))
const readPicture = vi.hoisted(() => vi.fn(async (path: string) => `data:text/plain;base64,${path}`))
vi.mock('@/platform/picture-files', () => ({ readPicture }))

const downloadFile = vi.fn()
beforeEach(() => {
  vi.stubGlobal('uni', { downloadFile: downloadFile.mockReset() })
  connectSession({ token: () => 'secret', systemType: () => 2, end: () => {} })
})
const answer = (statusCode: number) =>
  downloadFile.mockImplementation(({ success }) => success({ statusCode, tempFilePath: '_doc/temp/a' }))

it.each([
  ['https://api.velantra.example/files/a.png', true],
  ['https://brand.storage.velantra.example/a.png?signature=x', true],
  ['https://storage.velantra.example:8443/a.png', true],
  ['https://evilstorage.velantra.example/a.png', false],
  ['https://storage.velantra.example.evil.example/a.png', false],
  ['https://evil.example/storage.velantra.example/a.png', false],
  ['https://evil.example\\.storage.velantra.example/a.png', false],
  ['https://storage.velantra.example:443@evil.example/a.png', false],
])('sends the token to %s: %s', async (url, isOurs) => {
  answer(200)
  await pictureData(url)
  expect(downloadFile.mock.calls[0][0].header).toEqual(isOurs ? { Authorization: 'Bearer secret' } : undefined)
})

it("reads the app's own pictures where they are, and knows drawings", async () => {
  expect(await pictureData('file:///www/static/training.svg')).toBe('data:image/svg+xml;base64,file:///www/static/training.svg')
  expect(downloadFile).not.toHaveBeenCalled()
})

it('says so when a picture is missing or never comes', async () => {
  answer(404)
  await expect(pictureData('https://api.velantra.example/gone.png')).rejects.toThrow(missingPicture)
  vi.useFakeTimers()
  downloadFile.mockImplementation(() => {})
  const late = expect(pictureData('https://api.velantra.example/late.png')).rejects.toThrow(missingPicture)
  await vi.advanceTimersByTimeAsync(30_000)
  await late
  vi.useRealTimers()
})
