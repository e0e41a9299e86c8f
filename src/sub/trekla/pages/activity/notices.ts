/*
 * Builds the fixed list of notices for an activity; each icon's address contains the type's value,
 * so a new type needs a picture named accordingly.
 */
import { apiPrefixes } from '@/core/config'
import { NoticeType } from '@/core/enums/trekla'

const notice = (type: NoticeType, title: string) => ({ type, title, icon: `${apiPrefixes.obs}/trekla/notice-${type}.png` })

/** What everybody should know before he walks. */
export const activityNotices = [
  notice(NoticeType.Disclaimer, '活动声明及免责声明'),
  notice(NoticeType.GeneralNotes, '常规注意事项'),
  notice(NoticeType.RiskPrevention, '户外徒步活动风险防范'),
  notice(NoticeType.BookingInfo, '预订及出行须知'),
]
