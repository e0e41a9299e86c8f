import { onUnload, usePageTimeout } from '@/platform/pages'
import { getBizCouponPageSetting } from '@/core/apis/pay-success'
import { queryOrderCheckStatusInfo } from '@/core/apis/scenic/orders'
import { BusinessType } from '@/core/enums/business-type'
import { navigateToUrl } from '@/core/service/jump-page/app'
import { mergeUrlParams } from '@/core/utils/url'

const pause = 2000

/**
 * While visitors stand at the gate: opens the spot's page of coupons once all of them are through.
 * Takes an order or an appointment; ends with the page, and at the first question without an answer.
 */
export function useCheckStatusWatch() {
  const later = usePageTimeout()
  let watched = 0

  const clearTimer = () => void watched++
  onUnload(clearTimer)

  async function startLoop(id: string, fallbackUrl = '', mine = ++watched): Promise<void> {
    const { isAllChecked, pageUrl } = await queryOrderCheckStatusInfo(id)
    if (mine !== watched) return
    if (!isAllChecked) return void later(() => void startLoop(id, fallbackUrl, mine).catch(quiet), pause)
    clearTimer()
    const url = pageUrl || fallbackUrl
    if (url) navigateToUrl(mergeUrlParams(url, { disableShare: 1 }))
  }

  async function watchGate({ id, scenicId }: { id: string; scenicId?: string }): Promise<void> {
    const mine = ++watched
    const { isNeedJump, pageUrl } = await getBizCouponPageSetting({ bizType: BusinessType.Scenic, goodsId: scenicId })
    if (isNeedJump && mine === watched) await startLoop(id, pageUrl, mine)
  }

  return { watchGate: (gate: Parameters<typeof watchGate>[0]) => void watchGate(gate).catch(quiet), clearTimer }
}

const quiet = () => undefined
