import { readPicture } from './files'
import { nativePhone } from './phone'

export interface PhoneAlbum {
  /** A data URL. */
  saveToAlbum(picture: string): Promise<void>
}

/** Takes an address or a local path. */
export async function saveToAlbum(path: string): Promise<void> {
  const picture = await readPicture(path)
  await (nativePhone()?.saveToAlbum(picture) ?? download(picture))
}

/** What a browser has in place of an album. */
export function download(picture: string): void {
  const link = document.createElement('a')
  Object.assign(link, { href: picture, download: `varnelo-${Date.now()}` })
  link.click()
}
