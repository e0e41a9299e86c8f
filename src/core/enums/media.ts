import { makeEnum, type EnumValue } from './make-enum'

export const MediaType = makeEnum({ image: 1, video: 2 })
export type MediaType = EnumValue<typeof MediaType>

/** Queries by which the object storage resizes a picture; a number follows, after `m_fill` ",h_" and ",w_". */
export const ImageProcessMode = makeEnum({
  m_lfit_h: '?x-image-process=image/resize,m_lfit,h_',
  m_lfit_w: '?x-image-process=image/resize,m_lfit,w_',
  m_fill: '?x-image-process=image/resize,m_fill',
  /** Per cent. */
  p: '?x-image-process=image/resize,p_',
  /** The long side. */
  l: '?x-image-process=image/resize,l_',
})
export type ImageProcessMode = EnumValue<typeof ImageProcessMode>
