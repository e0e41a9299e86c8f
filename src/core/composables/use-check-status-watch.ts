import { onUnload, usePageTimeout } from '@/platform/pages'
import { getBizCouponPageSetting } from '@/core/apis/pay-success'
import { navigateToUrl } from '@/core/service/jump-page/app'
import { mergeUrlParams } from '@/core/utils/url'
import { useLateNavigation } from './use-late-navigation'

const pause = 2000

interface Gate {
  /** What was visited: a `BusinessType` and the id of the spot or the venue. */
  bizType: number
  goodsId?: string
  /** Whether everybody of the order is through, and what follows then. */
  ask: () => Promise<{ isAllChecked?: boolean; pageUrl?: string }>
}

/**
 * While visitors stand at the gate: opens the place's page of coupons once all of them are through.
 * Ends with the page, and at the first question without an answer.
 */
export function useCheckStatusWatch() {
  const later = usePageTimeout()
  const whenShown = useLateNavigation()
  let watched = 0

  const clearTimer = () => void watched++
  onUnload(clearTimer)

  async function startLoop(ask: Gate['ask'], fallbackUrl: string | undefined, mine: number): Promise<void> {
    const { isAllChecked, pageUrl } = await ask()
    if (mine !== watched) return
    if (!isAllChecked) return void later(() => void startLoop(ask, fallbackUrl, mine).catch(quiet), pause)
    clearTimer()
    const url = pageUrl || fallbackUrl
    if (url) await whenShown(() => navigateToUrl(mergeUrlParams(url, { disableShare: 1 })))
  }

  async function watchGate({ ask, ...goods }: Gate): Promise<void> {
    const mine = ++watched
    const { isNeedJump, pageUrl } = await getBizCouponPageSetting(goods)
    if (isNeedJump && mine === watched) await startLoop(ask, pageUrl, mine)
  }

  return { watchGate: (gate: Gate) => void watchGate(gate).catch(quiet), clearTimer }
}

const quiet = () => undefined
