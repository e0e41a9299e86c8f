import { DecorationJumpType } from '../../src/core/enums/decoration-jump-type'
import type { BusinessType } from '../../src/core/enums/business-type'
import { goodsOf } from './goods'

export interface Jump {
  jumpType: string
  jumpContent?: unknown
  isLogin?: boolean
}

/** Where a picture, an icon or a line leads. */
export const jump = {
  none: { jumpType: DecorationJumpType.ONLY_SHOW } as Jump,
  module: (business: BusinessType): Jump => ({
    jumpType: DecorationJumpType.FORWARD_MINIPROGRAM,
    jumpContent: String(business).split(','),
  }),
  /** Another decorated page; an area's own pages have a type. */
  page: (id: string, pageType?: number): Jump => ({ jumpType: DecorationJumpType.FORWARD_PAGE, jumpContent: { id, pageType } }),
  goods: (id: string): Jump => ({ jumpType: DecorationJumpType.FORWARD_GOOD, jumpContent: goodsOf(id) }),
  article: (id: string): Jump => ({ jumpType: DecorationJumpType.FORWARD_ESSAY, jumpContent: id }),
  /** A page of the app or an address. */
  link: (address: string): Jump => ({ jumpType: DecorationJumpType.FORWARD_Link, jumpContent: address }),
  routes: (name: string): Jump => ({ jumpType: DecorationJumpType.FORWARD_KEYWORD_PRODUCT_LIST, jumpContent: name }),
}
