import { apiPrefixes } from '@/core/config'

/** Pictures of the supervision pages. */
export const supervisionPicture = (name: string) => `${apiPrefixes.obs}/mine/supervisionplat/${name}.png`
