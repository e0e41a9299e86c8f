/*
 * Holds the news and serves the article bodies. `newsArticles` is built once from `rows` and feeds
 * both the list of messages and the route here, so title, time and picture agree. Pictures keep
 * their storage scheme until `withAddresses` fills in the address for a call.
 */
import { service } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'

/**
 * The position sets id and date: the first row is 3001 on the 24th, the ninth 3009 on the 16th. A
 * row added in front therefore shifts the ids of the others.
 */
const rows: [title: string, picture: string, introduction: string][] = [
  ['冬季旅游优惠季开始，百家景区门票半价', 'huangguoshu-falls-snow', '即日起至2月底，凭高铁票、机票可享半价，温泉和滑雪场同步推出套票。'],
  ['西江千户苗寨灯会延长到元宵节', 'xijiang-miao-lantern', '每晚19:30亮灯，观景台免费开放，返程接驳车加开到22:00。'],
  ['贵阳至荔波动车加密到每天18对', 'xiaoqikong-river', '最快50分钟到达，出站即有景区直通车。'],
  ['梵净山雪季摄影大赛征稿', 'fanjing-summit-snow', '手机作品单独设奖，一等奖可获得全年免票。'],
  ['全省新增32处房车营地', 'wanfenglin-blossom', '水电桩、淋浴和洗衣房齐全，可以提前三天预订。'],
  ['榕江足球赛季回归，周末免费观赛', 'zhaoxing-drum-lantern', '村超新赛季共有62支队伍，赛后有长桌宴和侗族大歌。'],
  ['中国天眼景区调整预约时间', 'tianyan-telescope-star', '每天早上8点放出第三天的名额，请提前寄存电子设备。'],
  ['酸汤鱼上榜年度地方菜', 'suantang-fish', '凯里二十家老店联合推出冬季套餐，两人份88元起。'],
  ['镇远古城夜游船恢复运营', 'zhenyuan-river-lantern', '每晚六班，70岁以上老人免票。'],
]

export const newsArticles = rows.map(([title, picture, introduction], at) => ({
  id: String(3001 + at),
  title,
  introduction,
  cover: stored(`/article/${picture}.jpg`),
  createTime: `2026-12-${24 - at} 09:30:00`,
}))

/** The bodies of the news, as files of the document service. */
export const documents = service()

documents.get('/document/article/:app/1779694725514526721/:file', (call) => {
  const article = newsArticles.find(({ id }) => `${id}.json` === call.req.param('file'))
  if (!article) return call.notFound()
  const { title, createTime, introduction, cover } = article
  const content = `<p>${introduction}</p><img src="${cover}" alt=""><p>出发前请在景区页面查看当天的开放时间。</p>`
  // Works on the finished answer, so the picture inside the HTML gets its address too.
  return call.json(withAddresses(call, { title, createTime, content }))
})
