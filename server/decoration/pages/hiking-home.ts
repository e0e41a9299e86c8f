/*
 * Lays out the hiking home, the page of trials it links to, and an outdoor page that sets
 * activities above goods of the topic route. The activities are given by id alone, so the pages
 * hold no names, dates or states of their own. A heading such as 正在进行 is plain text: an activity
 * that ends stays under it until its id is moved.
 */
import { BusinessType } from '../../../src/core/enums/business-type'
import { RenovationPageType } from '../../../src/core/enums/decoration'
import { poster } from '../../storage/posters'
import { jump } from '../jump'
import { widget, type Layout } from '../layout'
import { pageIds } from '../page-ids'
import { card, goods, grid, more, swiper, text, title } from '../widgets'

/**
 * The ids are kept in the order they are passed. No id is set for the widget itself, so it is
 * numbered, and the two cards on the trials page stay distinct.
 */
const activities = (...listIds: string[]) => widget('ActivityCard', { listIds }, { sides: 12, top: 12 })

/** Hiking as its operators put it together. */
export const hikingPages: Layout[] = [
  {
    id: pageIds.hikingHome,
    title: '山地徒步',
    color: '#f5f7f8',
    widgets: [
      swiper([[poster('fanjing-mountain-morning', '用脚认识贵州', '走完一条路，领一张海报')]], { swipSize: { width: 702, height: 280 } }, { sides: 12, top: 12 }),
      grid(
        [
          ['全部活动', '/business/icon_footprint.png', jump.link('/sub/trekla/pages/index/filter')],
          ['每日签到', '/business/icon_calendar.png', jump.module(BusinessType.TreklaCheckIn)],
          ['自由行', '/business/icon_map.png', jump.module(BusinessType.TreklaFreeWalker)],
          ['挑战专题', '/business/icon_flag.png', jump.page(pageIds.hikingTrials, RenovationPageType.Trekla)],
        ],
        { countPerLine: 4 },
        { ...card, padding: [14, 10, 12] },
      ),
      title('这个周末去走走'),
      more('全部 ›', jump.link('/sub/trekla/pages/index/filter')),
      activities('7101', '7102', '7110', '7106', '7201', '7204', '7207', '7210', '7213', '7216', '7219', '7113'),
    ],
  },
  {
    id: pageIds.hikingTrials,
    title: '挑战专题',
    color: '#f5f7f8',
    widgets: [title('正在进行'), activities('7108', '7109', '7107', '7111'), title('还没开始，或者已经结束'), activities('7103', '7104', '7105')],
  },
  {
    id: pageIds.outdoor,
    title: '户外',
    color: '#f5f7f8',
    widgets: [title('走得多，拿得多'), text('路线难度以星级标注，出发前请看天气。'), activities('7202', '7205'), goods('route', 1, {}, { top: 4, bottom: 24 })],
  },
]
