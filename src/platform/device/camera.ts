import { keepFile, type LocalFile } from './files'
import { nativePhone } from './phone'

/** What the front camera sees, live. */
export const openFrontView = (): Promise<MediaStream> => (nativePhone()?.openFrontView ?? frontViewOfBrowser)()

/** Old browsers have no camera to give, and only pages of a safe origin are given one. */
export async function frontViewOfBrowser(): Promise<MediaStream> {
  if (!('mediaDevices' in navigator)) throw new Error('operateCamera:fail not supported')
  return navigator.mediaDevices.getUserMedia({ video: { facingMode: 'user', width: { ideal: 1920 }, height: { ideal: 1080 } } })
}

/** The moment that a film shows, as a photo. */
export async function photograph(film: HTMLVideoElement): Promise<LocalFile> {
  const { videoWidth: width, videoHeight: height } = film
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  canvas.getContext('2d')?.drawImage(film, 0, 0)
  const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.95))
  if (!picture) throw new Error('takePhoto:fail')
  return keepFile(new File([picture], 'photo.jpg', { type: picture.type }))
}
