import { describe, expect, test } from 'vitest'
import { phone } from '@/test/uni-stub'
import { readHtmlAttribute, resolveOssImageUrls, toOssImageUrls, unescapeHtml } from './rich-text-links'

const url = 'http://127.0.0.1:5173/files/a.png?signature=x'

function answerWith(data: Record<string, string> | null) {
  phone().sent.at(-1)?.answer({ statusCode: 200, data: { code: 0, data } })
}

describe('showing stored rich text', () => {
  test('a picture gets its address and keeps its key; one request names each key once', async () => {
    const shown = resolveOssImageUrls(
      '<img src="oss://files/a.png"><img src="oss://files/a.png"><p style="background:url(oss://files/b.png)">',
    )
    expect(decodeURIComponent(phone().sent[0].url)).toMatch(/objectNames\[\]=files\/a\.png&objectNames\[\]=files\/b\.png$/)
    answerWith({ 'files/a.png': url, 'files/b.png': url })
    const image = `<img src="${url}" data-oss-path="files/a.png">`
    expect(await shown).toBe(`${image}${image}<p style="background:url(oss://files/b.png)">`)
  })

  test('a key without an address stays', async () => {
    const shown = resolveOssImageUrls('<img src="oss://files/a.png">')
    answerWith(null)
    expect(await shown).toBe('<img src="oss://files/a.png">')
  })

  test('without stored pictures nothing is asked', async () => {
    expect(await resolveOssImageUrls(`<img src="${url}" data-oss-path="files/a.png">`)).toBe(`<img src="${url}">`)
    expect(await resolveOssImageUrls(undefined)).toBeUndefined()
    expect(phone().sent).toHaveLength(0)
  })
})

test.each([
  ['a shown picture', `<IMG src="${url}" data-oss-path="files/a.png" alt="$&">`, '<IMG src="oss://files/a.png" alt="$&">'],
  ['an editor picture', '<img src="x" data-custom="w=1;ossPath=files/b.png">', '<img src="oss://files/b.png">'],
  ['an editor picture without a key', '<img src="x" data-custom="w=1">', '<img src="x" data-custom="w=1">'],
  ['a bare storage address', `<img src="${url}">`, '<img src="oss://files/a.png">'],
  ['a picture from elsewhere', '<img src="https://x127.0.0.1/a.png">', '<img src="https://x127.0.0.1/a.png">'],
  ['no text', '', ''],
])('saving %s', (_, shown, stored) => {
  expect(toOssImageUrls(shown)).toBe(stored)
})

test.each([
  ['&lt;u&gt;a&amp;nbsp;b&lt;/u&gt;&lt;img src=&quot;x&quot;&gt;', '<ins>a b</ins><img class="rich-text-img" src="x">'],
  ['&amp;lt;s&amp;gt;', '&lt;s&gt;'],
  ['<ul><span><s >x</s></span></ul>', '<ul><span><del >x</del></span></ul>'],
  [undefined, ''],
])('unescapes %s', (escaped, html) => {
  expect(unescapeHtml(escaped)).toBe(html)
})

test('reads only double-quoted attributes, in any letter case', () => {
  expect(readHtmlAttribute('<img DATA-OSS-PATH="a">', 'data-oss-path')).toBe('a')
  expect(readHtmlAttribute("<img data-oss-path='a'>", 'data-oss-path')).toBe('')
})
