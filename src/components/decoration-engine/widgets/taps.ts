import { showToast } from '@/platform/feedback'
import { whenIdle } from '@/platform/paint'
import type { UsableCoupon } from '@/core/service/jump-page/coupon-use'
import type { DecorationGoods, DecorationJumpData } from '@/core/service/jump-page/decoration-targets'
import { eventDictionary, setBurialPointData } from '@/core/tracking'
import { watchStay } from '@/core/utils/current-page'

const events = eventDictionary('renovation')

/** Jumps know all of the app's targets; their code comes when the page stands. */
const jumps = () => import('@/core/service/jump-page/decoration')
whenIdle()
  .then(jumps)
  .catch(() => undefined)

const underWay = new Set<string>()

/**
 * A second tap while the first one still finds its way opens nothing twice, and nothing opens over
 * a page that the user went on to.
 */
async function leadOnce<Code>(target: object, load: () => Promise<Code>, lead: (code: Code) => Promise<unknown>): Promise<void> {
  const key = JSON.stringify(target)
  if (underWay.has(key)) return
  underWay.add(key)
  const stays = watchStay()
  try {
    const code = await load().catch(() => undefined)
    if (!stays()) return
    if (code) await lead(code)
    else showToast('网络不给力，请检查网络后重试')
  } finally {
    underWay.delete(key)
  }
}

/** Leads where the operators point; a record that is missing leads nowhere. */
export async function followJump(jump?: DecorationJumpData | null, content: unknown = jump?.jumpContent): Promise<void> {
  if (!jump?.jumpType) return
  const { jumpType } = jump
  await leadOnce(jump, jumps, ({ dispatchDecorationJump }) => dispatchDecorationJump(jumpType, content, jump))
}

/** Reports a tap on a widget; `name` is the last part of the event's name. */
export const recordTap = (name: string, element: { id: string | number } | { className: string }) =>
  setBurialPointData(events[`点击-装修页-${name}`], { $element: element })

export async function openGoods(goods: DecorationGoods): Promise<void> {
  await leadOnce(
    goods,
    () => import('@/core/service/jump-page/decoration-targets'),
    ({ jumpToGoods }) => jumpToGoods(goods),
  )
}

export async function openCouponUse(coupon: UsableCoupon): Promise<void> {
  await leadOnce(
    coupon,
    () => import('@/core/service/jump-page/coupon-use'),
    ({ jumpToCouponUse }) => jumpToCouponUse(coupon),
  )
}
