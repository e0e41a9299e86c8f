import { apiPrefixes } from '@/core/config'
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
