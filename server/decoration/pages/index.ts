import type { Layout } from '../layout'
import { home } from './home'
import { homeTabs } from './home-tabs'

export const layouts: Layout[] = [home, ...homeTabs]
