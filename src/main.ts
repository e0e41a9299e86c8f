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

async function start() {
  // The constant is false in a deployment: the build leaves the development part out, and nothing waits for it.
  const development = __SIMULATION__ ? await import('./development') : undefined
  development?.installSimulatedPhone()

  const components = createPageComponents({ ...screens, ...development?.developmentScreens })
  const stack = startPages({ routes: development ? [...routes, ...development.developmentRows()] : routes })

  mendPictures()
  createApp(App, { stack, components, phone: development?.SimulatedPhone })
    .use(createPinia())
    .mount('#app')

  void startServices()
  // Before the first tap.
  void whenIdle().then(loadOthers).catch(() => undefined)
}

void start()
