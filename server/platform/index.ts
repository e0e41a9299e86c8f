import { home } from '../home'
import { service } from '../lib/service'
import { configuration } from './configuration'
import { identity } from './identity'
import { moduleTabs } from './module-tabs'
import { session } from './session'
import { settings } from './settings'

/** The main platform: sessions, the user's settings, what operators configure. */
export const platform = service()

for (const part of [session, settings, identity, configuration, moduleTabs, home]) platform.route('/', part)
