import type { DrawingOrder } from './draw-picture'

/** Draws the one picture that it is sent; answers nothing when it can't. */
onmessage = async ({ data }: MessageEvent<DrawingOrder>) => postMessage(await draw(data).catch(() => undefined))

async function draw({ file, width, height, quality }: DrawingOrder): Promise<Blob | undefined> {
  const bitmap = await createImageBitmap(file)
  // Old browsers leave a photo lying on its side here; the page draws it upright.
  if (bitmap.width > bitmap.height !== width > height) return undefined
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')
  if (!context) return undefined
  context.imageSmoothingQuality = 'high'
  context.drawImage(bitmap, 0, 0, width, height)
  return canvas.convertToBlob({ type: 'image/jpeg', quality })
}
