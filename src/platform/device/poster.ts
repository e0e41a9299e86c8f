import { keepFile, readPicture, type LocalFile } from './files'

interface Placed {
  x: number
  y: number
}

export interface PosterPicture extends Placed {
  /** An address or a local path. */
  src: string
  width: number
  height: number
  /** Of its corners. */
  radius?: number
}

/** One line; `y` is its upper edge. */
export interface PosterText extends Placed {
  text: string
  size?: number
  color?: string
}

export interface Poster {
  name: string
  width: number
  height: number
  /** Pixels for each unit. */
  scale?: number
  /** The first one lies at the bottom, texts over all. */
  pictures: PosterPicture[]
  texts?: PosterText[]
  /** Goes without a picture that doesn't come, and those over it, on a white ground. */
  partly?: boolean
}

/** Draws a picture to be saved or shared; rejects when one of its parts doesn't come. */
export async function drawPoster({ name, width, height, scale = 1, pictures, texts = [], partly }: Poster): Promise<LocalFile> {
  const images = await Promise.all(pictures.map(({ src }) => loadImage(src).catch(missing(partly))))
  const canvas = document.createElement('canvas')
  Object.assign(canvas, { width: width * scale, height: height * scale })
  const pen = canvas.getContext('2d')
  if (!pen) throw new Error('drawPoster:fail no canvas')
  pen.scale(scale, scale)
  if (partly) {
    pen.fillStyle = '#fff'
    pen.fillRect(0, 0, width, height)
  }
  for (const [at, image] of images.entries()) {
    if (!image) break
    drawPicture(pen, pictures[at], image)
  }
  pen.textBaseline = 'top'
  for (const { text, x, y, size = 16, color = 'rgba(0,0,0,.88)' } of texts) {
    pen.font = `${size}px sans-serif`
    pen.fillStyle = color
    pen.fillText(text, x, y)
  }
  const content = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve))
  if (!content) throw new Error('drawPoster:fail')
  return keepFile(new File([content], `${name}.png`, { type: 'image/png' }))
}

const missing = (allowed?: boolean) => (error: unknown) => {
  if (!allowed) throw error
  console.warn('drawImg error', error)
  return undefined
}

/** Read as data: a canvas with pictures from other hosts can't be exported. */
async function loadImage(src: string): Promise<HTMLImageElement> {
  const data = await readPicture(src)
  return new Promise((resolve, reject) => {
    const image = new Image()
    image.onload = () => resolve(image)
    image.onerror = () => reject(new Error('drawPoster:fail not a picture'))
    image.src = data
  })
}

function drawPicture(pen: CanvasRenderingContext2D, { x, y, width, height, radius = 0 }: PosterPicture, image: HTMLImageElement) {
  pen.save()
  if (radius) {
    pen.beginPath()
    pen.moveTo(x + radius, y)
    pen.arcTo(x + width, y, x + width, y + height, radius)
    pen.arcTo(x + width, y + height, x, y + height, radius)
    pen.arcTo(x, y + height, x, y, radius)
    pen.arcTo(x, y, x + width, y, radius)
    pen.clip()
  }
  pen.drawImage(image, x, y, width, height)
  pen.restore()
}
