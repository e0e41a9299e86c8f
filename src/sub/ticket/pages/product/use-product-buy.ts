/*
 * Takes a tap on the buy button through login, sale state, the staff check of the service, the
 * start of sale, the reminder and the coupon setting. The first step that stands in the way ends
 * the run with a sign-in, a dialog, a toast or silence; otherwise the pay page opens. Dialogs and
 * page changes that follow a request are handed to `whenShown`, because the user may have moved on
 * while it ran.
 */
import { showModal, showToast } from '@/platform/feedback'
import { isApp } from '@/platform/device/phone'
import { openPage, type PageQuery, pageUrl } from '@/platform/pages'
import type { PopupDialogInfo } from '@/components/popups/u-popup-dialog/use-popup-dialog'
import { isSuccess } from '@/core/apis/answers'
import type { ScenicProductDetail } from '@/core/apis/ticket/product-record'
import { checkScenicStaff, queryShoppingCouponSetting, type ShoppingCouponSetting } from '@/core/apis/ticket/products'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { appConstants } from '@/core/config/app-constants'
import { TicketFlag } from '@/core/enums/scenic'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'
import { launchWeChatMiniProgram } from '@/core/service/jump-page/app'
import { isBeforeSale, refusalDialog, reminderOf } from './buy-checks'

export const productPage = '/sub/ticket/pages/product/index'

interface Purchase {
  query: () => PageQuery
  product: () => ScenicProductDetail | undefined
  isOffSale: () => boolean
  openDialog: (info: PopupDialogInfo) => void
}

/** What happens between "立即购买" and the pay page. */
export function useProductBuy({ query, product, isOffSale, openDialog }: Purchase) {
  const whenShown = useLateNavigation()

  function openPay(coupon?: ShoppingCouponSetting) {
    const { id, mchId, agencyId, certificateId } = query()
    const { couponCode, enableCoupon, couponType } = coupon ?? {}
    // Without a coupon setting this is undefined, and spreading it adds nothing to the query. With
    // a setting that has no code, the pay page receives the text 'null' as `couponCode`.
    const setting = coupon && { isTransferCouponCode: 1, couponCode: couponCode ?? 'null', enableCoupon, couponType }
    openPage('/sub/ticket/pages/pay/index', { id, mchId, agencyId, certificateId, ...setting })
  }

  /** True when nothing stands in the user's way as a member of staff or a buyer of other tickets. */
  async function mayBuy({ id = '', productType, relationProductId }: ScenicProductDetail): Promise<boolean> {
    const answer = await checkScenicStaff({ productId: id, productType, relationProductId })
    if (isSuccess(answer)) return true
    // The answer may be missing altogether. The code is then '', `refusalDialog` finds nothing for
    // it, and the general message is shown.
    const { errorCode = '', message = '', data } = answer ?? {}
    // `data` describes the product that has to be bought first, not the one on this page.
    const buyFirst = () => openPage(productPage, { id: data?.id, mchId: data?.mchId })
    const dialog = refusalDialog(errorCode, data, buyFirst)
    await whenShown(() => {
      if (dialog) openDialog(dialog)
      else void showModal({ content: message || '暂时无法购买，请稍后重试', showCancel: false })
    })
    return false
  }

  function sendToMiniProgram({ id, mchId }: ScenicProductDetail) {
    const path = pageUrl(productPage, { id, mchId })
    const launch = () => void launchWeChatMiniProgram({ wxOriginalId: appConstants.wx.originalId, path })
    // Only the app can launch the mini-program from here; elsewhere the dialog has nothing but a
    // button to close it.
    openDialog({
      title: '温馨提示',
      content: '当前商品仅限【Varnelo】小程序下单，请您前往小程序下单购买商品。',
      ...(isApp() ? { cancelText: '关闭', confirmText: '跳转小程序', confirm: launch } : { confirmText: '关闭', hideCancel: true }),
    })
  }

  const { busy, run: buy } = useGuardedAction(async () => {
    if (!isLoggedIn()) {
      goSignIn()
      return false
    }
    const detail = product()
    // The local conditions come before `mayBuy`, so the service is asked only about a loaded
    // product that is on sale. When `mayBuy` answers false it has already told the user why, so
    // nothing is added here.
    if (!detail || isOffSale() || !(await mayBuy(detail))) return
    if (isBeforeSale(detail)) return showToast('该商品未到销售时间')
    const html = reminderOf(detail)
    if (html) {
      return whenShown(() => openDialog({ title: '温馨提示', html, cancelText: '取消', confirmText: '继续购票', confirm: () => openPay() }))
    }
    const { id, mchId } = query()
    const coupon = await queryShoppingCouponSetting({ id, mchId })
    // Without the setting nobody knows whether the mini-program alone may sell it.
    if (!coupon) return showToast('网络不给力，请稍后重试')
    // An enabled coupon sends the user to the mini-program; any other setting travels on to the
    // pay page.
    await whenShown(() => (coupon.enableCoupon === TicketFlag.yes ? sendToMiniProgram(detail) : openPay(coupon)))
  })

  return { busy, buy }
}
