import { describe, expect, it } from 'vitest'
import { chooseFailureOf } from './choose-failure'
import { uploadResult } from './form-upload-file'
import { settleTile, storedFiles, tilesFor } from './stored-files'
import { isAccepted, sizeLimit, uploadKind } from './upload-limits'

const file = (path: string, name = 'photo.jpg') => ({ name, path, url: `https://files.test/${path}?signature=1` })
const tile = (path: string, name?: string) => ({ url: 'blob:1', uid: 1, status: 'success' as const, response: file(path, name) })
const running = { url: 'blob:2', uid: 2, status: 'loading' as const }
const failed = { url: 'blob:3', uid: 3, status: 'fail' as const }

describe('tiles', () => {
  it('hold what arrived, and only that', () => {
    expect(storedFiles([tile('a'), running, failed])).toEqual([file('a')])
    expect(storedFiles([{ url: 'https://files.test/b/c.png?signature=1' }])[0]).toMatchObject({ name: 'c.png', path: 'b/c.png' })
  })

  it('stay as they are while the value tells nothing new', () => {
    const tiles = [tile('a'), running, failed]
    expect(tilesFor([file('a')], tiles)).toBe(tiles)
  })

  it('keep running and failed uploads when the value changes', () => {
    const paths = (files: string[]) => tilesFor(files.map((path) => file(path)), [tile('a'), tile('b'), running, failed])
    expect(storedFiles(paths(['b', 'c'])).map(({ path }) => path)).toEqual(['b', 'c'])
    expect(paths([])).toEqual([running, failed])
  })

  it('take in an upload whose tile was lost on the way', () => {
    const renewed = { ...running, uid: 9 }
    const outcome = { status: 'success' as const, response: file('new') }
    expect(storedFiles(settleTile([tile('a'), renewed], running, outcome)).map(({ path }) => path)).toEqual(['a', 'new'])
  })
})

it.each([
  [{ type: 'image/heic', name: 'photo.HEIC' }, 'image', true],
  [{ type: 'file', name: 'photo.PNG' }, 'image', true],
  [{ type: 'application/pdf', name: 'contract.pdf' }, 'image', false],
  [{ type: 'application/pdf', name: 'contract.pdf' }, 'all', true],
  [{ type: 'video/mp4' }, 'media', true],
  [{ type: '', name: 'photo.png' }, 'image', false],
  [{ type: 'image/png' }, 'audio', false],
])('%o as %s: %s', (chosen, accept, expected) => expect(isAccepted(chosen, accept)).toBe(expected))

it('limits the size as configured, to 5 MB for pictures, to 50 MB otherwise', () => {
  expect([{ maxSize: 2 }, { accept: 'image' }, {}].map(sizeLimit)).toEqual([2, 5, 50])
})

it('sends only videos to the video service', () => {
  const kinds = [uploadKind({ name: 'a.mp4' }, 'media'), uploadKind({ name: 'a.pdf' }, 'all'), uploadKind({}, 'video')]
  expect(kinds).toEqual(['video', 'image', 'video'])
})

it.each([
  ['string', false, 'k1'],
  ['string', true, 'k1,k2'],
  ['array-string', false, ['k1', 'k2']],
  ['object', false, { name: 'a', url: 'u', token: 'k1' }],
] as const)('as %s, several: %s', (resultType, multiple, expected) => {
  const files = ['k1', 'k2'].map((token) => ({ name: 'a', url: 'u', token }))
  expect(uploadResult(files, { resultType, multiple, tokenKey: 'token' })).toEqual(expected)
})

it.each([
  [{ errMsg: 'chooseImage:fail cancel' }, 'cancelled'],
  ['chooseImage:fail', 'cancelled'],
  [{ errMsg: 'chooseImage:fail auth deny' }, 'forbidden'],
  [new Error('没有相机权限'), 'forbidden'],
  [undefined, 'other'],
])('choosing failed with %o: %s', (error, expected) => expect(chooseFailureOf(error)).toBe(expected))
