import { ImageProcessMode } from '@/core/enums/media'
import { phrase } from './phrase'

/** The object storage resizes a picture while it serves it; what it shall do stands in the query. */

export interface ProcessedImage {
  imgUrl?: string
  w?: number
  h?: number
  p?: number
  l?: number
}

/** What to append to the address of the picture; nothing for a GIF, which would stand still. */
export function imageProcessSuffix(image: ProcessedImage, mode: ImageProcessMode = ImageProcessMode.m_lfit_h): string {
  const { imgUrl = '', w, h, p, l } = image
  if (/(^|\.)gif$/i.test(imgUrl)) return ''
  if (p) return `${ImageProcessMode.p}${p}`
  if (l) return `${ImageProcessMode.l}${l}`
  if (mode === ImageProcessMode.m_lfit_h) return phrase`${mode}${h}`
  if (mode === ImageProcessMode.m_lfit_w) return phrase`${mode}${w}`
  return mode === ImageProcessMode.m_fill ? phrase`${mode},h_${h},w_${w}` : ''
}

type Setting = string | number | null | undefined
const resizeKeys = ['w', 'h', 'm', 'p', 'l', 's', 'color', 'limit'] as const
const qualityKeys = ['q', 'Q'] as const

export type ObsImageOptions = { [Key in (typeof resizeKeys)[number] | (typeof qualityKeys)[number]]?: Setting } & {
  /** Let the storage shrink the file further; on unless false. */
  imageslim?: boolean
}

/** The whole address of the processed picture; addresses of other kinds of file come back as they are. */
export function buildObsImageUrl(url: string, options: ObsImageOptions): string {
  if (!/\.(jpe?g|png|bmp)$/i.test(url ?? '')) return url
  const settings = { ...options, w: wholePixels(options.w), h: wholePixels(options.h) }
  const step = (name: string, keys: readonly (keyof typeof settings)[]) => {
    const given = keys.filter((key) => isGiven(settings[key])).map((key) => `${key}_${settings[key] ?? ''}`)
    return given.length ? [[name, ...given].join(',')] : []
  }
  const steps = [
    'x-image-process=image',
    ...step('resize', resizeKeys),
    ...step('quality', qualityKeys),
    ...(options.imageslim === false ? [] : ['imageslim']),
  ]
  return `${url}?${steps.join('/')}`
}

const isGiven = (value: unknown) => value !== undefined && value !== null && value !== '' && !Number.isNaN(value)
const wholePixels = (value: Setting) => (isGiven(value) ? Math.floor(Number(value)) : undefined)
