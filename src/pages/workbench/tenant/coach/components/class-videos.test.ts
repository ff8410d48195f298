import { expect, test } from 'vitest'
import { fillIn, readVideos, videoBody, videoFault, videoLength } from './class-videos'

test('the service names a video that has no name, and its cover is shown but not saved', () => {
  const [row] = readVideos([{ id: 1, videoName: '', videoUrl: 'v1' }])
  fillIn(row, { title: '深蹲', coverURL: 'https://vod.example/1.jpg', duration: 59 })
  expect(row).toMatchObject({ name: '深蹲', coverUrl: 'https://vod.example/1.jpg', duration: 59 })
  expect(videoBody(row)).toEqual({ coverImage: '', videoName: '深蹲', videoUrl: 'v1', duration: 59 })
})

test('a name and a cover of its own stay', () => {
  const [row] = readVideos([{ id: 1, videoName: '热身 ', videoUrl: 'v1', coverImage: 'files/a.png', coverUrl: 'https://oss/files/a.png?s=1', duration: 9 }])
  fillIn(row, { title: '深蹲', coverURL: 'https://vod.example/1.jpg', duration: 59 })
  expect(row.coverUrl).toBe('https://oss/files/a.png?s=1')
  expect(videoBody(row)).toEqual({ coverImage: 'files/a.png', videoName: '热身', videoUrl: 'v1', duration: 9 })
})

test.each([
  [59.9, '00:59'],
  [3605, '60:05'],
  [-3, '00:00'],
])('%s seconds are %s', (seconds, text) => expect(videoLength(seconds)).toBe(text))

test.each([
  ['v1', ' ', '视频名称不能为空'],
  ['', '深蹲', '存在未上传完成的视频'],
  ['v1', '深蹲', ''],
])('a video "%s" named "%s": %s', (videoId, name, fault) => {
  expect(videoFault([{ ...readVideos([{ id: 1, videoName: '', videoUrl: '' }])[0], videoId, name }])).toBe(fault)
})
