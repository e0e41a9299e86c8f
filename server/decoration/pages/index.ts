/*
 * Gathers the layouts of all the sibling page modules into one flat array.
 */
import type { Layout } from '../layout'
import { everyWidget } from './every-widget'
import { home } from './home'
import { homeTabs } from './home-tabs'
import { moduleHomes } from './module-homes'
import { offers } from './offers'
import { routePages } from './route-home'
import { showHome } from './show-home'
import { tabPages } from './tab-pages'
import { trials } from './trials'
import { winter } from './winter'

/**
 * Modules that export several pages are spread, while home, winter, showHome and everyWidget are
 * single layouts and stand as they are.
 */
export const layouts: Layout[] = [home, ...homeTabs, winter, ...tabPages, ...offers, ...moduleHomes, ...routePages, showHome, everyWidget, ...trials]
