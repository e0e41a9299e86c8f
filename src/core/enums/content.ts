import { makeEnum, type EnumValue } from './make-enum'

/** Travel guides have pages and calls of their own; recommendations and videos share theirs. */
export const ContentType = makeEnum({ strategy: 'strategy', recommend: 'recommend', videos: 'videos' })
export type ContentType = EnumValue<typeof ContentType>

/** `module` of interaction messages. */
export const InteractionType = makeEnum({ like: 'like', collect: 'collect', comment: 'comment' })
export type InteractionType = EnumValue<typeof InteractionType>

/** Of listing items; entertainment uses `CollectAction`. */
export const CollectStatus = makeEnum({ Collected: 1, NoCollected: 0 })
export type CollectStatus = EnumValue<typeof CollectStatus>
