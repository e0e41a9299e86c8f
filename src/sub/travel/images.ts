import { apiPrefixes } from '@/core/config'

/** One of the area's own pictures, by its file. */
export const travelImage = (file: string) => `${apiPrefixes.obs}/travel/images/${file}.png`
