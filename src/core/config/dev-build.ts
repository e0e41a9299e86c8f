import { store } from '@/platform/storage'

/** Developers' own taps aren't tracked, unless the store's entry "trackDevelopment" asks for it. */
export const isDevBuild = () => import.meta.env.DEV && !store.get('trackDevelopment')
