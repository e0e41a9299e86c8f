import { BusinessType } from '../../src/core/enums/business-type'
import { allGoods } from '../decoration/goods'
import { businessTypeOf, stories } from '../decoration/stories'
import { Refusal } from '../lib/answers'
import type { Call } from '../lib/service'
import { visitor } from '../lib/session'
import { perWorld } from '../lib/world'
import { others } from './others.data'

const marks = perWorld(() => new Map<string, Set<string>>())

const markOf = (businessType: number, id: unknown) => `${businessType} ${String(id)}`

/** This user has kept everything there is. */
const collector = '2013800000007'

const everything = () => [
  ...allGoods.map(({ bizType, spuId }) => markOf(bizType === BusinessType.Bazmoqu ? BusinessType.Buy : bizType, spuId)),
  ...stories.map((story) => markOf(businessTypeOf(story), story.id)),
  ...others.map(({ businessType, id }) => markOf(businessType, id)),
]

/** The marks of a user, the oldest first. */
function marksOf(call: Call, userId: string): Set<string> {
  const all = marks(call.var.world)
  const own = all.get(userId) ?? new Set(userId === collector ? everything() : [])
  all.set(userId, own)
  return own
}

/** Marks something as a favourite of the caller, or takes the mark back. */
export function keep(call: Call, businessType: number, id: unknown, isKept: boolean): void {
  if (!id) throw new Refusal('收藏对象不存在')
  const own = marksOf(call, call.var.person.userId)
  if (isKept) own.add(markOf(businessType, id))
  else own.delete(markOf(businessType, id))
}

export const isKept = (call: Call, businessType: number, id: unknown): boolean => {
  const userId = visitor(call)?.userId
  return userId !== undefined && marksOf(call, userId).has(markOf(businessType, id))
}

/** What the user has kept, the newest first. */
export const keptBy = (call: Call) =>
  [...marksOf(call, call.var.person.userId)].reverse().map((mark) => {
    const [businessType, id] = mark.split(' ')
    return { businessType: Number(businessType), id }
  })
