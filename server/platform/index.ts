import { home } from '../home'
import { service } from '../lib/service'
import { configuration } from './configuration'
import { moduleTabs } from './module-tabs'
import { session } from './session'
import { settings } from './settings'

/** The main platform: sessions, the user's settings, what operators configure. */
export const platform = service()

for (const part of [session, settings, configuration, moduleTabs, home]) platform.route('/', part)
