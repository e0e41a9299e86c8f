import { apiPrefixes } from '@/core/config'

/** One of the area's own pictures, by its file. */
export const taxiImage = (file: string) => `${apiPrefixes.obs}/taxi/${file}.png`
