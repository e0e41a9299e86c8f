import { apiPrefixes } from '@/core/config'

/** One of the area's own pictures, by its file. */
export const walletImage = (file: string) => `${apiPrefixes.obs}/ticket-wallet/${file}.png`

/** Of a stub or a category; many have no picture of their own. */
export const coverOf = (address?: string) => address || walletImage('default-cover')
