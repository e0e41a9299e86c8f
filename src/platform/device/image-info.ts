import { readLocalFile } from './files'

export interface ImageInfo {
  width: number
  height: number
}

/** The size of a picture in pixels, as it is seen; rejects when the phone can't read it. */
export const getImageInfo = (path: string): Promise<ImageInfo> =>
  new Promise((resolve, reject) => {
    const image = new Image()
    image.onload = () => resolve({ width: image.naturalWidth, height: image.naturalHeight })
    image.onerror = () => readLocalFile(path).then(heifSize).then(resolve, reject)
    image.src = path
  })

const headerSize = 65_536

/** Phones store photos as HEIF, which most web views can't draw; the size stands in the header. */
export async function heifSize(file: Blob): Promise<ImageInfo> {
  const header = new DataView(await file.slice(0, headerSize).arrayBuffer())
  const sizes: ImageInfo[] = []
  // A box "ispe" holds flags, width and height; tiles and thumbnails have smaller ones.
  for (let at = 0; at + 16 <= header.byteLength; at++) {
    if (header.getUint32(at) === 0x69737065) sizes.push({ width: header.getUint32(at + 8), height: header.getUint32(at + 12) })
  }
  if (!sizes.length) throw new Error('getImageInfo:fail')
  return sizes.reduce((largest, size) => (size.width * size.height > largest.width * largest.height ? size : largest))
}
