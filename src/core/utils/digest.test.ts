import { createHash, createHmac } from 'node:crypto'
import { expect, test } from 'vitest'
import { digest, keyedDigest } from './digest'

test.each(['', 'pageNo1pageSize10', '遵义 · 🏔'])('digests of "%s" are those that other systems make', async (text) => {
  expect(await digest(text)).toBe(createHash('md5').update(text).digest('hex'))
  expect(await keyedDigest(text, 'ключ-0')).toBe(createHmac('sha256', 'ключ-0').update(text).digest('hex'))
})
