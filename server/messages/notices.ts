const notice = (id: string, title: string, receiveTime: string, ...paragraphs: string[]) => ({
  id,
  title,
  receiveTime,
  content: paragraphs.map((text) => `<p>${text}</p>`).join(''),
})

/** What the notice bar of the home rolls through; 25 is the one that the app shows without an id. */
export const notices = [
  notice(
    '101',
    '梵净山：山顶有积雪，索道10:00起运行',
    '2026-12-24 18:00:00',
    '受低温影响，梵净山索道首班推迟到10:00，末班下行17:00。已预约8:00、9:00时段的游客，当日任意时段可入园。',
    '山顶气温约−4℃，请穿防滑鞋。冰爪可在上站游客中心免费借用。',
  ),
  notice(
    '102',
    '黄果树景区冬季开放时间：7:30—18:00',
    '2026-12-01 09:00:00',
    '<strong>12月1日至次年2月底</strong>，黄果树景区开放时间为7:30—18:00，16:30停止入园。',
    '水帘洞因水量小正常开放，无需另外购票。',
  ),
  notice(
    '103',
    '凭高铁票游贵州：30家景区门票半价',
    '2026-11-28 10:00:00',
    '7日内到达贵州的高铁票、机票，在“票根联动”里上传一次，即可享受30家景区门票半价，每个景区限用一次。',
  ),
  notice('25', '欢迎来贵州', '2026-01-05 10:00:00', '门票、酒店、线路和美食，都可以在这里预订。路上有事，拨打<strong>12345</strong>。'),
]
