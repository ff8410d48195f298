import { beforeEach, expect, it, vi } from 'vitest'
import { missingPicture } from '@/utils/picture-data'
import { savePicture, savingTexts } from './save-picture'

const phone = vi.hoisted(() => ({ albumPermission: vi.fn(), saveToAlbum: vi.fn() }))
vi.mock('@/platform/permissions', () => ({ albumPermission: phone.albumPermission }))
vi.mock('@/platform/photo-album', () => ({ saveToAlbum: phone.saveToAlbum }))
vi.mock('@/platform/picture-files', () => ({ writePicture: async (data: string) => `file of ${data}` }))

const [showToast, showModal, showLoading, hideLoading] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()]
const save = (take: () => Promise<string>) => savePicture(take, { button: '下载报告', name: '报告', texts: savingTexts })

beforeEach(() => {
  vi.clearAllMocks()
  Object.assign(uni, { showToast, showModal, showLoading, hideLoading })
  phone.albumPermission.mockReturnValue('authorized')
  phone.saveToAlbum.mockResolvedValue(undefined)
})

it('keeps the picture in the album', async () => {
  await save(async () => 'picture')
  expect(phone.saveToAlbum).toHaveBeenCalledWith('file of picture', '报告.png')
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ title: '图片下载完成' }))
})

it.each([
  [new Error(missingPicture), missingPicture],
  [new Error('SecurityError'), '图片下载失败，请稍后重试'],
  [undefined, '图片下载失败，请稍后重试'],
])('says what went wrong: %s', async (error, title) => {
  await save(() => Promise.reject(error))
  expect(hideLoading).toHaveBeenCalled()
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ title }))
})

it('leads to the settings of a phone that closes its album, before or while it saves', async () => {
  const take = vi.fn(async () => 'picture')
  phone.albumPermission.mockReturnValue('denied')
  await save(take)
  expect(take).not.toHaveBeenCalled()
  phone.albumPermission.mockReturnValue('not determined')
  for (const refusal of [{ code: 12 }, { errMsg: 'saveImageToPhotosAlbum:fail No Permission' }]) {
    phone.saveToAlbum.mockRejectedValueOnce(refusal)
    await save(take)
  }
  expect(showModal).toHaveBeenCalledTimes(3)
  expect(showModal).toHaveBeenCalledWith(expect.objectContaining({ title: '需要相册权限', cancelText: '稍后' }))
  expect(showToast).not.toHaveBeenCalled()
})
