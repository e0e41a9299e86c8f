import { prodConfig, testConfig } from './environments/deployed'
import { devConfig } from './environments/dev'
import { localConfig } from './environments/local'
import type { ApiPrefixes, EnvironmentConfig } from './environments/types'

export type { ApiPrefixes, EnvironmentConfig, WebViewRule } from './environments/types'

export type Environment = 'local' | 'dev' | 'test' | 'press' | 'prod'

/** The environment that this build is for. */
export const buildEnv: { env: Environment } = { env: __APP_ENV__ }

function activeConfig(): EnvironmentConfig {
  if (__APP_ENV__ === 'local') return localConfig()
  if (__APP_ENV__ === 'prod') return prodConfig()
  if (__APP_ENV__ === 'test') return testConfig()
  return devConfig()
}

export const appConfig: Readonly<EnvironmentConfig> = activeConfig()

/** An endpoint's address is a prefix and its path, nothing added or removed. */
export const apiPrefixes: Readonly<ApiPrefixes> = appConfig.prefixs
