import { expect, it, test } from 'vitest'
import type { CoachProfile } from '@/api/class/coaches'
import { profileBody, readCertificates, readProfile, readTexts, replaceTags } from './profile'

const signed = (key: string) => `https://oss.example/${key}?x-oss-process=image/resize,w_100&signature=a%2Fb`

it.each([
  [['a.png', '', 'b.png'], ['a.png', 'b.png']],
  ['a.png, b.png', ['a.png', 'b.png']],
  ['["a.png","b.png"]', ['a.png', 'b.png']],
  ['"a.png"', ['a.png']],
  [`${signed('a.png')}, ${signed('b.png')}`, [signed('a.png'), signed('b.png')]],
  [' ', []],
  [undefined, []],
])('reads %j as %j', (value, texts) => expect(readTexts(value)).toEqual(texts))

it.each([
  ['the JSON text of one', '{"honorsName":"教练证","honorsUrl":"[\\"a.png\\"]"}', [{ name: '教练证', imageUrl: 'a.png' }]],
  ['one without a name', [{ fileName: '', fileUrl: 'a.png' }, {}, null], [{ name: '', imageUrl: 'a.png' }]],
  ['a broken text', '[{', []],
  ['nothing', undefined, []],
])('reads certificates from %s', (_, value, certificates) => expect(readCertificates(value)).toEqual(certificates))

const coach = {
  id: 600,
  staffId: 1014,
  wecomQrCodeUrl: signed('files/qr 1.png'),
  displayPhotoUrls: 'files/a.png, files/b.png',
  experienceYear: 0,
  classCount: 12,
  sort: 0,
  jobCertificationList: [{ fileName: '教练证', fileUrl: signed('files/c.png') }],
  description: '<p>你好&nbsp;</p>',
  tagList: [{ id: 9, name: '守时', category: 1 }, { id: 8, name: '将来的分类', category: 4 }, { id: 7, name: '减脂', category: 2 }],
  courseList: [{ courseId: 3, courseName: '增肌' }, { name: '没有编号' }],
  storeList: [{ id: '9007199254740993', name: '湖滨店' }, { id: 104, name: '' }, { name: '没有编号' }],
} as unknown as CoachProfile

test('a profile that nobody changed is sent as it came, with keys for its pictures', () => {
  expect(profileBody(coach, readProfile(coach))).toEqual({
    id: '600',
    staffId: '1014',
    wecomQrCodeUrl: 'files/qr 1.png',
    displayPhotoUrlList: ['files/a.png', 'files/b.png'],
    experienceYear: 0,
    jobCertificationList: [{ fileName: '教练证', fileUrl: 'files/c.png' }],
    description: '<p>你好&nbsp;</p>',
    sort: 0,
    classCount: 12,
    storeIds: ['9007199254740993', '104'],
    courseIds: ['3'],
    tagDtos: [
      { staffId: '1014', category: 1, tagId: '9' },
      { staffId: '1014', category: 4, tagId: '8' },
      { staffId: '1014', category: 2, tagId: '7' },
    ],
  })
})

test("a category's tags are replaced, the others stay", () => {
  const tags = replaceTags(coach.tagList!, 1, [{ id: 5, name: '幽默风趣', category: 1 }])
  expect(tags.map(({ id }) => id)).toEqual([8, 7, 5])
})
