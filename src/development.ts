import { defineAsyncComponent } from 'vue'
import type { RouteRow } from '@/platform/pages/route'
import { whenIdle } from '@/platform/paint'
import { installSimulatedPhone } from '@/platform/simulation/phone'

/** What only development and tests have: a simulated phone, and pages for our own eyes. */
export const developmentScreens = {
  '/pages/dev/samples': () => import('@/pages/dev/samples.vue'),
  '/pages/dev/kit': () => import('@/pages/dev/kit.vue'),
}

/** A function, so that a deployment has no trace of them. */
export const developmentRows = (): RouteRow[] => Object.keys(developmentScreens).map((path) => ({ path, meta: {} }))

export const SimulatedPhone = defineAsyncComponent(() => whenIdle().then(() => import('@/platform/simulation/simulated-phone.vue')))

export { installSimulatedPhone }
