import { describe, expect, test } from 'vitest'
import type { ImageUploadInfo } from '../src/api/oss'
import { takeUpload } from './storage'
import { signedIn } from './test-client'

function uploadForm(change: Record<string, string | undefined> = {}) {
  const { send, world } = signedIn()
  const { ossSignature, content } = send<ImageUploadInfo>('GET /oss/getSignature', { refreshTag: 0 })
  const fields = {
    key: `${content}/a b.png`,
    policy: ossSignature.policy,
    'x-oss-signature-version': ossSignature.xossSignatureVersion,
    'x-oss-credential': ossSignature.xossCredential,
    'x-oss-date': ossSignature.xossDate,
    'x-oss-signature': ossSignature.xossSignature,
    'x-oss-security-token': ossSignature.xossSecurityToken,
    success_action_status: '200',
    ...change,
  }
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) if (value !== undefined) form.append(name, value)
  form.append('file', new File(['picture'], 'a b.png', { type: 'image/png' }))
  return { form, files: world.files, send, key: fields.key }
}

test('an upload gets a signed address under its key', async () => {
  const { form, files, send, key } = uploadForm()
  expect(await takeUpload(files, form)).toBe(200)
  const urls = send<Record<string, string>>('GET /oss/getSignedUrls', { objectNames: [key, 'files/unknown.png'] })
  expect(Object.keys(urls)).toEqual([key])
  expect(new URL(urls[key]).pathname).toBe(`/${encodeURI(key)}`)
  expect(files.keyOf(urls[key])).toBe(key)
})

describe('the storage refuses an upload', () => {
  test.each([
    ['outside the folder', { key: 'other/a.png' }],
    ['with another signature', { 'x-oss-signature': 'made up' }],
    ['without the policy', { policy: undefined }],
  ])('%s', async (_, change) => {
    const { form, files, key } = uploadForm(change)
    expect(await takeUpload(files, form)).toBe(403)
    expect(files.get(key)).toBeUndefined()
  })
})

test('a record can only take a stored file by its key', () => {
  const { files } = signedIn().world
  const url = files.room(0)
  expect(files.urlOf(files.keyOf(url))).toBe(url)
  expect(files.urlOf('')).toBe('')
  expect(() => files.urlOf(url)).toThrow('存储中没有这个文件')
})
