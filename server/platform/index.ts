/*
 * Gathers the parts of the main platform into one service that can be mounted as a whole.
 */
import { home } from '../home'
import { search } from '../home/search'
import { service } from '../lib/service'
import { signedIn } from '../lib/session'
import { keepReviewed } from '../uploads'
import { configuration } from './configuration'
import { identity } from './identity'
import { moduleTabs } from './module-tabs'
import { session } from './session'
import { settings } from './settings'

/** The main platform: sessions, the user's settings, what operators configure. */
export const platform = service()

// Mounting at the root adds no prefix, so every part writes its paths in full and a path can be
// searched for as the app calls it.
for (const part of [session, settings, identity, configuration, moduleTabs, home, search]) platform.route('/', part)

platform.post('/fileUpload/imageUpload', signedIn, async (call) => call.json({ code: 200, msg: 'success', url: await keepReviewed(call) }))
