/*
 * Sends a member to the place where a task is done. goComplete picks the handler by the task's
 * scene code and hands back its result, so a caller can wait for those that report to the
 * platform. A scene code without a handler does nothing.
 */
import { showToast } from '@/platform/feedback'
import { navigateTo, openPage } from '@/platform/pages'
import { doMemberTask, type MemberTask } from '@/core/apis/member'
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { MemberTaskScene } from '@/core/enums/member'
import { navigateToUrl } from '@/core/service/jump-page/app'
import { jumpToModule } from '@/core/service/jump-page/modules'
import { ordersUrl, phoneSettingUrl } from '@/core/service/links/app-pages'
import { shareToWeChat } from '@/core/service/share'

/** Where each task is done. Most the platform counts by itself; a visit and a share it is told. */
const scenes: Partial<Record<string, (task: MemberTask) => unknown>> = {
  [MemberTaskScene.PublishArticle]: () => jumpToModule(BusinessType.Recommend),
  [MemberTaskScene.BuyGoods]: () => openPage('/pages/index/index'),
  [MemberTaskScene.PublishRecommend]: () => navigateToUrl(apiPrefixes.spotDomain, '吐槽建议'),
  [MemberTaskScene.OrderComment]: () => openPage(ordersUrl('3')),
  [MemberTaskScene.RealNameAuth]: () => jumpToModule(BusinessType.RealName),
  [MemberTaskScene.MobileBinding]: () => openPage(phoneSettingUrl()),
  [MemberTaskScene.ShareApplet]: async ({ id }) => {
    // A share that shareToWeChat doesn't confirm is not reported.
    if (await shareToWeChat()) await doMemberTask(id)
  },
  [MemberTaskScene.WatchLiveBroadcast]: () => jumpToModule(BusinessType.ExcitingVideo),
  [MemberTaskScene.BrowsePage]: browse,
}

async function browse({ id, items = '' }: MemberTask) {
  // The address may come wrapped in double quotes, which would otherwise become part of the path.
  // If nothing is left, the task ends without a report.
  const page = items.replace(/"/g, '')
  if (!page) return
  try {
    await navigateTo(page)
  } catch {
    // Returning here keeps a page that didn't open from being counted as visited.
    showToast('跳转失败, 地址无效')
    return
  }
  // Stands outside the try, so that a failed report isn't shown as a bad address.
  await doMemberTask(id)
}

export const goComplete = (task: MemberTask) => scenes[task.sceneCode]?.(task)
