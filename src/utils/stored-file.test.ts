import { expect, test } from 'vitest'
import { urlToObjectKey } from './stored-file'

test.each([
  ['https://host/brand/a%20b.png?signature=1', 'brand/a b.png'],
  ['/brand/a.png', 'brand/a.png'],
  ['brand/a+b.png#top', 'brand/a+b.png'],
  ['https://host//brand/a.png', 'brand/a.png'],
  ['//host/brand/a.png', '/host/brand/a.png'],
  ['HTTPS://host/a.png?x', 'HTTPS://host/a.png'],
  ['oss://brand/a%20b.png?x', 'oss://brand/a b.png'],
  ['brand/50%.png', 'brand/50%.png'],
  ['', ''],
])('%s is stored under "%s"', (address, key) => {
  expect(urlToObjectKey(address)).toBe(key)
})
