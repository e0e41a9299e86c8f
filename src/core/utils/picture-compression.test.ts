// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest'
import { drawPicture } from '@/platform/device/draw-picture'
import { getImageInfo } from '@/platform/device/image-info'
import { compressPicture, type PictureLimits } from './picture-compression'

// Bare mocks: neither drawing nor measuring has a result until a test sets one.
vi.mock('@/platform/device/draw-picture', () => ({ drawPicture: vi.fn() }))
vi.mock('@/platform/device/image-info', () => ({ getImageInfo: vi.fn() }))
afterEach(() => vi.unstubAllGlobals())

const limits = { maxSize: 1000, maxWidth: 1024, maxHeight: 768 }

// The limit itself counts as large: 999 bytes stay, 1000 are drawn. The box turns with an upright
// picture: 3000 by 4000 shrinks by 0.256 to 768 by 1024. Nothing is enlarged, so 800 by 600 stays.
// A desktop keeps the pixels and lowers the quality instead, 1000 / 2000 = 0.5. A light HEIC is
// drawn only to become a JPEG.
it.each<{ name?: string; size?: number; platform?: string; pixels?: [number, number]; drawn?: [number, number, number]; box?: Partial<PictureLimits> }>([
  { size: 999 },
  { size: 1000, drawn: [1024, 768, 0.9] },
  { pixels: [3000, 4000], drawn: [768, 1024, 0.9] },
  { pixels: [2000, 1000], drawn: [1024, 512, 0.9] },
  { pixels: [800, 600], box: { quality: 0.5 }, drawn: [800, 600, 0.5] },
  { platform: 'android', drawn: [1024, 768, 0.9] },
  { platform: 'mac', size: 2000, drawn: [4000, 3000, 0.5] },
  { name: 'a.HEIC', size: 999, drawn: [4000, 3000, 0.9] },
])('$name $size bytes, $pixels on $platform: $drawn', async ({ name = 'a.png', size = 1500, platform = 'ios', pixels: [width, height] = [4000, 3000], drawn, box }) => {
  const photo = new File([new Uint8Array(size)], name)
  vi.stubGlobal('varneloPhone', { info: { platform, windowWidth: 393 }, toJpeg: async () => photo })
  vi.mocked(getImageInfo).mockResolvedValue({ width, height })
  // Five bytes are below the limit, so one drawing is enough.
  vi.mocked(drawPicture).mockReset().mockResolvedValue(new Blob(['small'], { type: 'image/jpeg' }))
  const fit = await compressPicture(photo, { ...limits, ...box })
  // The very same file, not a copy.
  if (!drawn) return expect(fit).toBe(photo)
  expect(fit.name).toBe('a.jpg')
  expect(drawPicture).toHaveBeenCalledExactlyOnceWith(photo, { width: drawn[0], height: drawn[1], quality: drawn[2] })
})

it('draws coarser until the picture is light enough', async () => {
  vi.stubGlobal('varneloPhone', { info: { platform: 'ios' } })
  vi.mocked(getImageInfo).mockResolvedValue({ width: 4000, height: 3000 })
  // The weight follows the quality, which falls by 0.15 a round: about 1350 bytes, then 1125, then
  // 900, which fits.
  vi.mocked(drawPicture).mockReset().mockImplementation(async (_, { quality }) => new Blob([new Uint8Array(quality * 1500)]))
  expect((await compressPicture(new File([new Uint8Array(5000)], 'a.jpg'), limits)).size).toBeLessThanOrEqual(1000)
})
