import { createPinia } from 'pinia'
import { createApp } from 'vue'
import screens from 'virtual:pages'
import 'virtual:uno.css'
import '@/static/styles/base.css'
import App from './App.vue'
import { routes } from '@/core/config/routes'
import { startPages } from '@/platform/pages'
import { createPageComponents } from '@/platform/pages/components'

/** Rows without a screen open a plain titled page, in development only. */
const unwritten = __SIMULATION__ ? () => import('@/platform/pages/UnwrittenPage.vue') : undefined
/** Pages for our own eyes; a deployment doesn't have them. */
const ownScreens: typeof screens = __SIMULATION__ ? { '/pages/dev/kit': () => import('@/pages/dev/kit.vue') } : {}
const ownRows = Object.keys(ownScreens).map((path) => ({ path, meta: {} }))

const components = createPageComponents({ ...screens, ...ownScreens }, unwritten)
const stack = startPages({ routes: [...routes, ...ownRows], canOpen: ({ path }) => path in screens || Boolean(unwritten) })

createApp(App, { stack, components }).use(createPinia()).mount('#app')
