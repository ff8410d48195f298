import { expect, test } from 'vitest'
import { plainText } from './plain-text'

test.each([
  ['&lt;p&gt;放假通知&amp;mdash;&amp;mdash;各门店&lt;/p&gt;&lt;p&gt;一、时间&lt;/p&gt;', '放假通知——各门店 一、时间'],
  ['<style>p {}</style><p>请<b>提前</b>确认<br>谢谢</p>', '请提前确认 谢谢'],
  ['<p><br></p>', ''],
  [undefined, ''],
])('%s', (html, words) => {
  expect(plainText(html)).toBe(words)
})
