import { readFileSync } from 'node:fs'
import vue from '@vitejs/plugin-vue'
import { VantResolver } from '@vant/auto-import-resolver'
import unocss from 'unocss/vite'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vitest/config'
import { chunks } from './build/chunks.ts'
import { componentTypes } from './build/component-types.mjs'
import { contentSecurity } from './build/content-security.ts'
import { developmentServices } from './build/development-services.ts'
import { pageFiles } from './build/page-files.ts'
import { pageScreens } from './build/page-screens.ts'
import { readSettings } from './build/settings.ts'
import { startStyles } from './build/start-styles.ts'
import { vantIconFont } from './build/vant-icon-font.ts'
import { vantInDesignUnits } from './build/vant-units.ts'

const { version } = JSON.parse(readFileSync('package.json', 'utf8')) as { version: string }

/**
 * Modes: "development" (`npm start`), "test" and "trial" (the built app against the development
 * services, for flow tests), "bench" (the same as it is deployed, without a simulated phone),
 * "production" (a deployment, from its settings).
 */
export default defineConfig(({ mode, isPreview }) => {
  const isDeployment = mode === 'production'
  const hasSimulation = !isDeployment && mode !== 'bench'
  const env = isDeployment ? (process.env.VARNELO_ENV ?? 'prod') : 'local'
  return {
    resolve: { alias: { '@': '/src', '~server': '/server' } },
    define: {
      __APP_ENV__: JSON.stringify(env),
      __APP_VERSION__: JSON.stringify(version),
      __SIMULATION__: JSON.stringify(hasSimulation),
      __SETTINGS__: JSON.stringify(isPreview ? {} : readSettings(env)),
    },
    plugins: [
      vue({ features: { optionsAPI: false } }),
      startStyles(),
      unocss(),
      components({ dts: false, dirs: ['src/components'], resolvers: [VantResolver()] }),
      pageScreens(),
      componentTypes(),
      contentSecurity(),
      ...(isDeployment ? [] : [developmentServices()]),
      ...(hasSimulation ? [] : [pageFiles()]),
    ],
    // Screens load lazily; found late, their libraries would reload the page while somebody uses it.
    optimizeDeps: {
      entries: ['index.html', 'src/**/*.{ts,vue}'],
      include: ['vant/es', 'node-forge/lib/md.all', 'node-forge/lib/hmac', 'node-forge/lib/util'],
    },
    css: { postcss: { plugins: [vantIconFont(), vantInDesignUnits()] } },
    build: {
      target: ['chrome84', 'safari14.1'],
      outDir: isDeployment ? 'dist' : `dist-${mode}`,
      chunkSizeWarningLimit: 700,
      rolldownOptions: { checks: { pluginTimings: false }, output: { codeSplitting: chunks } },
    },
    server: { port: 5173 },
    preview: { port: 4173 },
    test: {
      // A DOM takes a second to build: files that need one ask for it in their first line.
      environment: 'node',
      include: ['{src,server,build}/**/*.test.ts'],
      // For the ones that try thousands of cases on a busy machine.
      testTimeout: 20_000,
      restoreMocks: true,
      unstubEnvs: true,
    },
  }
})
