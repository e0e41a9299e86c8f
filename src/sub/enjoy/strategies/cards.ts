import { navigateTo, pageUrl, quietly } from '@/platform/pages'
import { apiPrefixes } from '@/core/config'
import { subPackagePaths } from '@/core/config/page-paths'
import { ContentType } from '@/core/enums/content'
import type { StrategyCard } from './marks'

/** A guide as the app's cards of posts show it; guides without an author are the app's own. */
export const postOf = (card: StrategyCard) => ({
  ...card,
  source: card,
  thumb: card.coverUrl,
  headimgurl: card.headimgurl || `${apiPrefixes.obs}/common/logo.png`,
  nickname: card.nickname || 'Varnelo',
  thumbsUpVolume: card.thumbsUpNumStr,
})

const { strategy, show } = subPackagePaths

export const openStrategy = ({ id, type }: StrategyCard) =>
  quietly(navigateTo(pageUrl(type === ContentType.strategy ? `${strategy}/strategy-detail/index` : `${show}/details/index`, { id })))
