import { parse } from 'qs'
import { expect, it } from 'vitest'
import { queryString } from './query-string'

it.each([
  ['lists and empty texts', { ids: [3, 4], text: '', none: null, missing: undefined }, { ids: ['3', '4'], text: '' }],
  ['records in records', { range: { from: 1, to: 2 }, open: false }, { range: { from: '1', to: '2' }, open: 'false' }],
  ['signs that an address is made of', { 'a&b': 'https://c.example/?d=1&e=[中 文]+%' }, { 'a&b': 'https://c.example/?d=1&e=[中 文]+%' }],
  ['nothing', undefined, {}],
])('%s arrive as they were meant', (_, sent, read) => {
  expect(parse(queryString(sent))).toEqual(read)
})
