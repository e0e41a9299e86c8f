import { apiPrefixes } from '@/core/config'

/** One of the planner's own pictures. */
export const picture = (file: string) => `${apiPrefixes.obs}/smart-route/${file}`
