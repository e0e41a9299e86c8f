import { service } from '../lib/service'
import { configuration } from './configuration'
import { session } from './session'
import { settings } from './settings'

/** The main platform: sessions, the user's settings, what operators configure. */
export const platform = service()

for (const part of [session, settings, configuration]) platform.route('/', part)
