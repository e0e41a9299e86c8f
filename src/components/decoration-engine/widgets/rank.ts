import type { RankedGoods } from '@/core/apis/leader-boards'
import { apiPrefixes } from '@/core/config'
import { useLocationStore } from '@/core/stores/location'

export const RankDisplayStyle = { normal: 'normal', tab: 'tab' } as const

export interface RankBoard {
  id: string | number
  name?: string
  hideName?: boolean
  /** Its goods bear their places. */
  showRange?: boolean
  tabIcon?: string
  tabUnSelectIcon?: string
  backgroundIcon?: string
  goodsList?: RankedGoods[]
}

export interface RankProps {
  title: string
  subTitle: string
  iconUrl: string
  displayStyle: string
  list: RankBoard[]
}

/** The page with all boards in full is built from what the widget hands it. */
export interface RankPageData extends RankProps {
  projectId: string
  widgetSchema: { id: string | number }
}

/** The first three places have badges of their own. */
export const rankBadge = (index: number) => `${apiPrefixes.obs}/renovation/icon_rank${Math.min(index, 3) + 1}.png`

/** Where lists look around: both coordinates once they are known. */
export function knownPosition() {
  const { latitude, longitude } = useLocationStore().around
  return latitude && longitude ? { latitude, longitude } : {}
}
