import { beforeEach, describe, expect, test } from 'vitest'
import { phone } from '@/test/uni-stub'
import { getFileExtensionAdvanced } from './file-name'
import { FileUploader } from './file-uploader'

interface Post {
  url: string
  filePath: string
  name: string
  formData: Record<string, string>
  success: (reply: object) => void
  fail: (error: object) => void
}

const uploadInfo = { ossSignature: { policy: 'signed' }, content: 'files/uploads', fileEndpoint: 'https://storage/' }
let posts: Post[]
let uploader: FileUploader

/** Lets the code between two answers run. */
const settle = () => new Promise((resolve) => setTimeout(resolve))

async function answer(data: unknown) {
  phone().sent.at(-1)?.answer({ statusCode: 200, data: { code: 0, data } })
  await settle()
}

beforeEach(() => {
  posts = []
  uploader = new FileUploader()
  Object.assign(uni, { uploadFile: (options: Post) => void posts.push(options) })
})

test('a picture goes to the storage and comes back with its key and its signed address', async () => {
  const result = uploader.uploadFile({ tempFilePath: 'blob:https://app/1234', name: 'Me.PNG' })
  await answer(uploadInfo)
  const [{ url, filePath, name, formData, success }] = posts
  expect([url, filePath, name]).toEqual(['https://storage/', 'blob:https://app/1234', 'file'])
  expect(formData).toMatchObject({ policy: 'signed', 'x-oss-signature': '', success_action_status: '200' })
  const { key } = formData
  expect(key).toMatch(/^files\/uploads\/[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}\.png$/)
  success({ statusCode: 200 })
  await settle()
  await answer({ [key]: 'https://storage/signed' })
  expect(await result).toEqual({ data: { url: 'https://storage/signed', path: key, name: 'Me.PNG' } })
})

test('uploads that start together, and later ones, share one signature', async () => {
  const uploads = ['a', 'b'].map((url) => uploader.uploadFile({ url }, { isSignedUrl: false }))
  await answer(uploadInfo)
  uploads.push(uploader.uploadFile({ url: 'c' }, { isSignedUrl: false }))
  await settle()
  posts.forEach(({ success }) => success({ statusCode: 204 }))
  const urls = (await Promise.all(uploads)).map(({ data }) => data.url)
  expect(urls).toEqual(posts.map(({ formData }) => `https://storage/${formData.key}`))
  expect(phone().sent).toHaveLength(1)

  // Hours later it has expired, and nobody notices.
  const late = ['d', 'e'].map((url) => uploader.uploadFile({ url }, { isSignedUrl: false }))
  await settle()
  posts.slice(3).forEach(({ success }) => success({ statusCode: 403 }))
  await settle()
  await answer(uploadInfo)
  posts.slice(5).forEach(({ success }) => success({ statusCode: 204 }))
  expect((await Promise.all(late)).map(({ data }) => data.path)).toEqual(posts.slice(5).map(({ formData }) => formData.key))
  expect(phone().sent).toHaveLength(2)
})

test.each([
  ['has arrived', 204, true],
  ['has failed', 500, false],
])('a form that is sent meanwhile waits until the file %s', async (_, statusCode, isWhole) => {
  uploader.uploadFile({ url: 'a' }, { isSignedUrl: false }).catch(() => {})
  let settled: boolean | undefined
  uploader.uploadsSettled().then((result) => (settled = result))
  await answer(uploadInfo)
  expect(settled).toBeUndefined()
  posts[0].success({ statusCode })
  await settle()
  await settle()
  expect(settled).toBe(isWhole)
})

describe('an upload fails', () => {
  test('when the storage refuses it; the next one has a new signature', async () => {
    const result = uploader.uploadFile({ url: 'a.png' })
    await answer(uploadInfo)
    posts[0].success({ statusCode: 403 })
    await expect(result).rejects.toMatchObject({ errMsg: 'uploadFile:fail 403' })
    void uploader.uploadFile({ url: 'a.png' })
    expect(phone().sent).toHaveLength(2)
    await answer(uploadInfo)
  })

  test.each([
    ['an address', { ...uploadInfo, fileEndpoint: undefined }],
    ['an answer', null],
  ])('without %s to upload to; the next one asks again', async (_, info) => {
    const result = uploader.uploadFile({ url: 'a.png' })
    const refused = expect(result).rejects.toThrow('上传URL不能为空')
    await answer(info)
    await refused
    void uploader.uploadFile({ url: 'a.png' })
    expect(phone().sent).toHaveLength(2)
    await answer(uploadInfo)
  })
})

test.each([
  ['https://host/a/photo.JPG?x=1.2/b.png', 'jpg'],
  ['https://host.com', ''],
  ['blob:http://127.0.0.1:5173/1234-5678', ''],
  ['C:\\photos#1\\me.jpeg', 'jpeg'],
  ['a.b/me', ''],
  ['me.', ''],
  ['  ', ''],
  [undefined, ''],
])('the extension of %s is "%s"', (address, extension) => {
  expect(getFileExtensionAdvanced(address)).toBe(extension)
})
