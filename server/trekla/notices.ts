/*
 * Holds the notices shown to walkers as HTML text, keyed by the number of their type. The system
 * configuration call looks them up, and a number without an entry yields undefined.
 */
import { NoticeType } from '../../src/core/enums/trekla'

/**
 * Lines go in as markup without escaping, which is what lets the disclaimer use bold text; a
 * literal angle bracket would have to be written as an entity.
 */
const paragraphs = (...lines: string[]) => lines.map((line) => `<p>${line}</p>`).join('')

/** What operators have written for those who walk. */
export const notices: Readonly<Record<number, string | undefined>> = {
  [NoticeType.Disclaimer]: paragraphs(
    '<strong>请在出发前读完。</strong>',
    '一、徒步有风险。参加者应了解自己的身体状况，患有心脏病、高血压等疾病或处于孕期的，请不要参加。',
    '二、请在开放的道路上行走，不翻越护栏，不下水。擅自离开路线的，后果自负。',
    '三、未满18周岁的，须由监护人陪同。',
    '四、遇到雷雨、大雾或道路封闭，请立即返回。活动可能因此中止，已获得的积分不受影响。',
    '五、平台只提供路线与打卡服务，不组织集体出行。',
  ),
  [NoticeType.GeneralNotes]: paragraphs('穿防滑的鞋，带一升水、一件外套和一点吃的。', '手机充满电，山里有的地方没有信号：打卡没成功，走到开阔处再试一次。'),
  [NoticeType.RiskPrevention]: paragraphs('贵州山里天气变得快，午后多阵雨。', '听见雷声，请离开山脊和大树。', '走散了，待在原地，拨打景区救援电话或110。'),
  [NoticeType.BookingInfo]: paragraphs('免费活动不用预约，当天开始就行。', '付费路线购买后解锁，门票另付。'),
  [NoticeType.PointsInstruction]: paragraphs('签到、打卡和完成活动都有积分。', '报名赛事时，积分先冻结；没有成行会原样退回。', '积分自获得之日起两年内有效。'),
}
