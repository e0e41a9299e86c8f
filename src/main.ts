import { createPinia } from 'pinia'
import { createApp } from 'vue'
import screens, { loadOthers } from 'virtual:pages'
import 'virtual:start.css'
import '@/static/styles/base.css'
import { routes } from '@/core/config/routes'
import { startServices } from '@/core/service/start-up'
import { startPages } from '@/platform/pages'
import { createPageComponents } from '@/platform/pages/components'
import { whenIdle } from '@/platform/paint'
import { mendPictures } from '@/platform/pictures'
import App from './App.vue'
import * as development from './development'

// The constant is false in a deployment, and the build then leaves the development part out.
if (__SIMULATION__) development.installSimulatedPhone()

const components = createPageComponents(__SIMULATION__ ? { ...screens, ...development.developmentScreens } : screens)
const stack = startPages({ routes: __SIMULATION__ ? [...routes, ...development.developmentRows()] : routes })

mendPictures()
createApp(App, { stack, components, phone: __SIMULATION__ ? development.SimulatedPhone : undefined })
  .use(createPinia())
  .mount('#app')

void startServices()
// Before the first tap.
void whenIdle().then(loadOthers).catch(() => undefined)
