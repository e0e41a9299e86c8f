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
const components = createPageComponents(screens, unwritten)
const stack = startPages({ routes, canOpen: ({ path }) => path in screens || Boolean(unwritten) })

createApp(App, { stack, components }).use(createPinia()).mount('#app')
