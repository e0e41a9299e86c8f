import { showToast } from '@/platform/feedback'
import { redirectTo, switchTab } from '@/platform/pages'
import { queryQrSceneParams } from '@/core/apis/common-config'
import { queryLotteryActivityDetail, type LotteryExchangeResult } from '@/core/apis/lottery'
import { appConstants } from '@/core/config/app-constants'
import { DrawStatus } from '@/core/enums/lottery'
import { useQRcodeStore } from '@/core/stores/qrcode'

/** Goes where a code leads, in place of the current page; a tab loses its query. */
export async function openSceneJumpUrl(path: string): Promise<void> {
  const target = path.trim()
  const tab = appConstants.tabBar.find(({ pagePath, newPage }) => !newPage && target.startsWith(pagePath))
  await (tab ? switchTab(tab.pagePath) : redirectTo(target)).catch(() => showToast('页面不存在！'))
}

const distributionScene = 30001

/** Whether the code was a distributor's: from now on the user comes from him, and sees his page. */
export async function applyDistributionScene(sceneKey: string | undefined, open: (path: string) => unknown): Promise<boolean> {
  const params = sceneKey ? await queryQrSceneParams(sceneKey) : undefined
  if (!sceneKey || params?.biz !== distributionScene) return false
  useQRcodeStore().setDistributionKey(sceneKey)
  await open(params.jumpUrl ?? '')
  return true
}

/** Codes of a raffle begin with its id. */
const activityIdLength = 19

const wins = '/sub/home/pages/renovation/raffle-history/index'

/** Where the prize is shown. The user's wins tell it too, when he has had it before or nobody says where. */
export async function lotteryPage({ drawStatus, failCode }: LotteryExchangeResult, qrCode: string): Promise<string> {
  if (drawStatus === DrawStatus.Fail && failCode === 'prize_exchanged_by_myself') return wins
  const activity = await queryLotteryActivityDetail(qrCode.slice(0, activityIdLength)).catch(() => undefined)
  return activity?.skipUrl || wins
}
