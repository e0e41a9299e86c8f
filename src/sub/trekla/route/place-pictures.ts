/*
 * Splits a place's comma-separated pictures into a list, empty without any, and builds filled 360
 * by 360 thumbnails.
 */
import type { ClockPoint } from '@/core/apis/trekla/activities'
import { buildObsImageUrl } from '@/core/utils/storage-image'

export const picturesOf = ({ photoUrls }: ClockPoint) => (photoUrls ? photoUrls.split(',') : [])

export const thumbnail = (picture: string) => buildObsImageUrl(picture, { w: 360, h: 360, m: 'fill' })
