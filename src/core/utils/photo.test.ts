// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { pickAndCompressImage, type PhotoOptions } from './photo'

const photo = { path: 'blob:large', tempFilePath: 'blob:large', size: 4_000_000 }
const afterRead = vi.fn()

beforeEach(() => {
  // Permission is there from the start, so the rows test what follows it. Without a file, the
  // defaults lead to the front camera, which reports a cancel.
  vi.stubGlobal('varneloPhone', { info: { platform: 'android' }, hasPermissions: async () => true, openFrontCamera: async () => ({ status: 'cancel' }) })
  // The notice outlives a test; a leftover would spoil the rows that expect no toast.
  feedback.notice = undefined
  afterRead.mockReset().mockResolvedValue({ tempFilePath: 'blob:small' })
})
afterEach(() => vi.unstubAllGlobals())

// 30 MB are 31,457,280 bytes, so the third row is one byte over.
it.each<{ name: string; options: PhotoOptions; smaller?: unknown; path?: string; toast?: string }>([
  { name: 'a large photo', options: { file: photo }, path: 'blob:small' },
  { name: 'one to be left alone', options: { file: photo, compress: false }, path: 'blob:large' },
  { name: 'one that is too large', options: { file: { ...photo, size: 31_457_281 } }, toast: '请上传小于等于30M的图片' },
  { name: 'a failed compression', options: { file: photo }, smaller: undefined, toast: '图片压缩失败，请重试！' },
  { name: 'a closed camera', options: {} },
])('$name', async ({ options, path, toast, ...rest }) => {
  // Asks for the key, not its value: the failed compression sets it to undefined on purpose.
  if ('smaller' in rest) afterRead.mockResolvedValue(rest.smaller)
  const picked = pickAndCompressImage({ afterRead }, options)
  if (path) expect(await picked).toBe(path)
  else await expect(picked).rejects.toThrow('')
  // A closed camera rejects without a toast, as the user did that himself.
  expect(feedback.notice?.title).toBe(toast)
})
