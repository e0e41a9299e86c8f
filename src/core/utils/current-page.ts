import { getCurrentPages } from '@/platform/pages'

/** The page that the user sees, with its route and query; nothing before the start. */
export const getCurrentPage = () => getCurrentPages().slice(-1)[0]
