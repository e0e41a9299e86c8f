/*
 * Builds the four pages nested in the home's tabs from one pattern. The topic becomes the
 * waterfall's id and so picks its goods. The two link areas are laid over the banner by position:
 * it starts 12 from the left and is 375 - 24 = 351 wide, which 175 and 176 fill, the second area
 * starting at 12 + 175 = 187.
 */
import { BusinessType } from '../../../src/core/enums/business-type'
import { poster } from '../../storage/posters'
import { jump, type Jump } from '../jump'
import type { Layout } from '../layout'
import { pageIds } from '../page-ids'
import { hotArea, swiper, waterfall } from '../widgets'

/** A banner whose two halves lead to different places, over goods without end. */
const tab = (id: string, title: string, topic: string, banner: string, left: Jump, right: Jump): Layout => ({
  id,
  title,
  widgets: [
    swiper([[banner]], { swipSize: { width: 702, height: 180 } }, { sides: 12, top: 10, radius: 12 }),
    hotArea([12, 10, 175, 90, left], [187, 10, 176, 90, right]),
    waterfall('goods', {}, { id: topic, sides: 12, top: 10 }),
  ],
})

/**
 * Same size as the swiper's swipSize. At half scale it is 90 high, the height of both link areas,
 * so the three have to change together.
 */
const banner = (picture: string, words: string, line: string) => poster(picture, words, line, '702x180')

/** What the tabs at the foot of the home show. */
export const homeTabs: Layout[] = [
  tab(
    pageIds.homeScenic,
    '景区',
    'scenic',
    banner('qingyan-ancient-morning', '凭高铁票，门票半价', '30家景区，每家一次'),
    jump.page(pageIds.ticketLinkage),
    jump.module(BusinessType.Scenic),
  ),
  tab(
    pageIds.homeRoutes,
    '线路',
    'route',
    banner('road-balinghe-autumn', '不会排行程？', '选几天、去哪儿，一键生成'),
    jump.module(BusinessType.SmartRoute),
    jump.module(BusinessType.Route),
  ),
  tab(
    pageIds.homeStays,
    '住宿',
    'stay',
    banner('xijiang-lantern-night', '住进苗寨木楼', '推窗就是千家灯火'),
    jump.goods('3001'),
    jump.module(BusinessType.HotelAndHomestay),
  ),
  tab(
    pageIds.homeFood,
    '美食',
    'food',
    banner('suantang-fish', '先来一锅酸汤', '凯里老店，双人98元'),
    jump.goods('6001'),
    jump.module(BusinessType.Foods),
  ),
]
