/*
 * Shows images in vant's preview, registered with `appOverlays` while open; `onClose` reads
 * `leave` only later.
 */
import { showImagePreview } from 'vant'
import 'vant/es/image-preview/style'
import { appOverlays } from '../pages/overlays'

export function openImagePreview(images: string[], startPosition: number) {
  const preview = showImagePreview({ images, startPosition, closeable: true, onClose: () => leave() })
  const leave = appOverlays.add(() => preview.close())
}
