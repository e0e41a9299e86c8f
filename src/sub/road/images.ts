import { apiPrefixes } from '@/core/config'

/** One of the area's own pictures, by its file. */
export const routeImage = (file: string) => `${apiPrefixes.obs}/road/images/${file}.png`
