/*
 * Describes what a media preview is given: pictures and videos with their addresses, and a request
 * that bundles them with `current`.
 */
import { makeEnum, type EnumValue } from '@/core/enums/make-enum'

export const PreviewMediaType = makeEnum({ image: 'image', video: 'video' })
export type PreviewMediaType = EnumValue<typeof PreviewMediaType>

export interface PreviewItem {
  url: string
  type: PreviewMediaType
  /** Shown until the video plays. */
  poster?: string
}

/** For `previewMedia`. */
export interface MediaRequest {
  items: PreviewItem[]
  current: number
}
