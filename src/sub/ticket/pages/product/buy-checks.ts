import dayjs from 'dayjs'
import type { PopupDialogInfo } from '@/components/popups/u-popup-dialog/use-popup-dialog'
import type { StaffCheckResult } from '@/core/apis/ticket/products'
import type { ScenicProductDetail } from '@/core/apis/ticket/product-record'
import { orderStatusLabels } from '@/core/enums/order-status'
import { TicketFlag, ZeroOneText } from '@/core/enums/scenic'
import { provinceClock } from '@/core/utils/date'
import { escapeHtml } from '@/core/utils/rich-text-html'

/** What the services ask of a buyer before they take an order for a ticket. */
const title = '温馨提示'

const StaffCheckCode = { needBuyPro: '50027', needWriteOff: '50025' } as const

/** Why the user may not buy yet, with what he can do about it; nothing for reasons that the service words itself. */
export function refusalDialog(code: string, { name = '', status = 0 }: StaffCheckResult = {}, buyFirst: () => void): PopupDialogInfo | undefined {
  if (code === StaffCheckCode.needBuyPro) {
    const html = `暂不可购买此商品。<br><br>购买此商品，需先下单购买商品【${escapeHtml(name)}】。`
    return { title, html, cancelText: '关闭', confirmText: '去购票', confirm: buyFirst }
  }
  if (code !== StaffCheckCode.needWriteOff) return undefined
  const html = `您已有【${orderStatusLabels[status] ?? ''}】的本商品订单。<br><br>请完成订单核销后，再次购买。`
  return { title, html, confirmText: '关闭', hideCancel: true }
}

export const isBeforeSale = ({ saltBeginTime }: ScenicProductDetail, now = provinceClock().toDate()) =>
  Boolean(saltBeginTime) && dayjs(saltBeginTime).isAfter(now)

const certificateReminder =
  '购买优惠人群票，需提前24小时进行优惠证件的提交审核，优惠认证通过后，可正常购票。<br>您可以提前在【我的-优惠证件】，添加游客认证或查看审核进度。'
const identityCardReminder =
  '购买优惠门票的游客，入园时请务必<strong style="color:#FA4F52">携带本人身份证件原件</strong>，凭身份证刷证入园，未携带将无法入园，感谢您的配合！'

const needsCertificate = ({ specialDocumentFlag }: ScenicProductDetail) => specialDocumentFlag === TicketFlag.yes
const isDiscounted = (product: ScenicProductDetail) =>
  needsCertificate(product) || Boolean(product.visitorSettingType?.includes(ZeroOneText.one))

const getuhe = { applies: isDiscounted, text: identityCardReminder }

/** Some spots turn visitors with discount tickets away at the gate when they haven't read this. */
const reminders: Record<string, { applies: (product: ScenicProductDetail) => boolean; text: string } | undefined> = {
  '1838399432625889281': { applies: needsCertificate, text: certificateReminder },
  '1916693956861370370': getuhe,
  '1967513137378770945': getuhe,
}

export function reminderOf(product: ScenicProductDetail): string | undefined {
  const reminder = reminders[product.belongScenicId ?? '']
  return reminder?.applies(product) ? reminder.text : undefined
}
