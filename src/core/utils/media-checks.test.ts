import { expect, it, vi } from 'vitest'
import { getImageInfo, heifSize } from '@/platform/device/image-info'
import { PickedMediaType, validateMediaFiles, type PickedMedia } from './media-checks'

vi.mock('@/platform/device/image-info', async (original) => ({
  ...(await original<typeof import('@/platform/device/image-info')>()),
  getImageInfo: vi.fn(),
}))

const megabyte = 1024 * 1024
const media = (name: string, size = megabyte, mediaType: PickedMedia['mediaType'] = PickedMediaType.image): PickedMedia => ({
  name,
  size,
  mediaType,
  path: 'blob:x',
  tempFilePath: 'blob:x',
})

const formats = '请上传格式为JPG、JPEG、PNG、BMP、HEIF、HEIC的图片'
const tooFew = '请上传像素不低于50*50的图片'
const tooMany = '请上传像素不高于6000*6000的图片'
const unreadable = '获取图片信息失败'

it.each<{ file: PickedMedia; pixels?: [number, number]; limit?: number; error?: string }>([
  { file: media('a.heic') },
  { file: media('photo.JPEG', 31 * megabyte), error: '请上传小于等于30M的图片' },
  { file: media('a.webp', 5 * megabyte + 1), limit: 5, error: '请上传小于等于5M的图片' },
  { file: media('a.webp'), error: formats },
  { file: media('a.png'), pixels: [40, 800], error: tooFew },
  { file: media('a.png'), pixels: [6001, 10], error: tooFew },
  { file: media('a.png'), pixels: [6001, 6000], error: tooMany },
  { file: media('a.png'), pixels: [0, 0], error: unreadable },
  { file: media('a.mp4', 100 * megabyte, PickedMediaType.video) },
  { file: media('a.mp4', 100 * megabyte + 1, PickedMediaType.video), error: '请上传小于等于100M的视频' },
])('$file.name of $file.size bytes, $pixels: $error', async ({ file, pixels: [width, height] = [50, 6000], limit, error }) => {
  vi.mocked(getImageInfo).mockResolvedValue({ width, height })
  expect(await validateMediaFiles([file], limit)).toEqual(error ? { successFiles: [], errors: [error] } : { successFiles: [file], errors: [] })
})

it('reads the size of a phone photo whose thumbnail comes first', async () => {
  const box = (width: number, height: number) => [...new TextEncoder().encode('ispe'), 0, 0, 0, 0, 0, 0, width >> 8, width & 255, 0, 0, height >> 8, height & 255]
  const photo = new Blob([new Uint8Array([0, 0, 0, ...box(320, 240), 1, ...box(4032, 3024), 0])])
  expect(await heifSize(photo)).toEqual({ width: 4032, height: 3024 })
  await expect(heifSize(new Blob(['text']))).rejects.toThrow()
})
