import { apiPrefixes } from '@/core/config'
import { ImageProcessMode } from '@/core/enums/media'
import { imageProcessSuffix } from '@/core/utils/storage-image'

/** One of the area's own pictures and icons. */
export const foodImage = (name: string) => `${apiPrefixes.obs}/food/public/images/${name}.png`

/** The whole address of a picture that the food service names by its path; a plate for what has none. */
export const foodPicture = (path: string | undefined, size: { h: number; w: number }) =>
  path
    ? apiPrefixes.foodObsUrl + path + imageProcessSuffix({ imgUrl: path, ...size }, ImageProcessMode.m_fill)
    : foodImage('image_empty')
