import { whenIdle } from '@/platform/paint'
import type { DecorationGoods, DecorationJumpData } from '@/core/service/jump-page/decoration-targets'
import { eventDictionary, setBurialPointData } from '@/core/tracking'

const events = eventDictionary('renovation')

/** Jumps know all of the app's targets; their code comes when the page stands. */
const jumps = () => import('@/core/service/jump-page/decoration')
whenIdle()
  .then(jumps)
  .catch(() => undefined)

const underWay = new Set<string>()

/** A second tap while the first one still finds its way opens nothing twice. */
async function leadOnce(target: object, lead: () => Promise<unknown>): Promise<void> {
  const key = JSON.stringify(target)
  if (underWay.has(key)) return
  underWay.add(key)
  try {
    await lead()
  } finally {
    underWay.delete(key)
  }
}

/** Leads where the operators point; a record that is missing leads nowhere. */
export async function followJump(jump?: DecorationJumpData | null, content: unknown = jump?.jumpContent): Promise<void> {
  if (!jump?.jumpType) return
  const { jumpType } = jump
  await leadOnce(jump, async () => (await jumps()).dispatchDecorationJump(jumpType, content, jump))
}

/** Reports a tap on a widget; `name` is the last part of the event's name. */
export const recordTap = (name: string, element: { id: string | number } | { className: string }) =>
  setBurialPointData(events[`点击-装修页-${name}`], { $element: element })

export async function openGoods(goods: DecorationGoods): Promise<void> {
  await leadOnce(goods, async () => (await import('@/core/service/jump-page/decoration-targets')).jumpToGoods(goods))
}
