/*
 * Opens the charter order page for a route only if requireSignIn() gives something truthy.
 */
import { openPage } from '@/platform/pages'
import { requireSignIn } from '@/core/service/auth/require-sign-in'

export const openCharterOrder = (routeId: string) => requireSignIn() && openPage('/sub/travel/pages/charter/order', { routeId })
