import { apiPrefixes } from '@/core/config'

/** A picture of this area. */
export const treklaArt = (file: string) => `${apiPrefixes.obs}/trekla/${file}`
