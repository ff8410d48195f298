import { expect, it } from 'vitest'
import { richTextLength, saysSomething } from './rich-text-length'

it.each([
  ['<p>前三周<strong>找回</strong>感觉</p>', 7, true],
  ['<p>A &amp; B&nbsp;&#20320;&#x4F60;</p>', 8, true],
  ['<p>&nbsp;&NBSP; </p>', 0, false],
  ['<p><img src="oss://content/1.png" alt="深蹲"></p>', 0, true],
  ['', 0, false],
])('%s: %i letters', (html, length, isSomething) => {
  expect([richTextLength(html), saysSomething(html)]).toEqual([length, isSomething])
})
