/** How a picture is drawn anew. */
export interface PictureDrawing {
  /** Pixels. */
  width: number
  height: number
  /** From 0 to 1. */
  quality: number
}

export interface DrawingOrder extends PictureDrawing {
  file: Blob
}

/**
 * The picture as a JPEG of that size. Large photos take a phone a second: a worker draws them where
 * it can, else the page does, and rests between the steps. Rejects when the phone can't read the picture.
 */
export const drawPicture = (file: Blob, drawing: PictureDrawing): Promise<Blob> =>
  drawInWorker({ file, ...drawing }).catch(() => drawOnPage({ file, ...drawing }))

async function drawInWorker(order: DrawingOrder): Promise<Blob> {
  if (!('OffscreenCanvas' in window)) throw new Error('drawPicture:no worker can draw')
  const { default: DrawingWorker } = await import('./drawing-worker?worker')
  const worker = new DrawingWorker()
  try {
    return await new Promise<Blob>((resolve, reject) => {
      worker.onmessage = ({ data }: MessageEvent<Blob | undefined>) => (data ? resolve(data) : reject(new Error('drawPicture:fail')))
      worker.onerror = reject
      worker.postMessage(order)
    })
  } finally {
    worker.terminate()
  }
}

async function drawOnPage({ file, width, height, quality }: DrawingOrder): Promise<Blob> {
  const image = new Image()
  image.src = URL.createObjectURL(file)
  try {
    await image.decode()
    const canvas = Object.assign(document.createElement('canvas'), { width, height })
    canvas.getContext('2d')?.drawImage(image, 0, 0, width, height)
    return await new Promise((resolve, reject) =>
      canvas.toBlob((picture) => (picture ? resolve(picture) : reject(new Error('drawPicture:fail'))), 'image/jpeg', quality),
    )
  } finally {
    URL.revokeObjectURL(image.src)
  }
}
