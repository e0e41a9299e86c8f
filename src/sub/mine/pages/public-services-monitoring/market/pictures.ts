import { apiPrefixes } from '@/core/config'

/** Pictures of the market supervision. */
export const marketPicture = (name: string) => `${apiPrefixes.obs}/mine/market/${name}.png`

/** For `star-rating`: how well a complaint was handled, in half stars. */
export const handlingStars = { icon: marketPicture('ic_star'), halfIcon: marketPicture('ic_half_star'), voidIcon: marketPicture('icon_gray') }
