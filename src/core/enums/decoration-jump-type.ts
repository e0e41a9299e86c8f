import { makeEnum, type EnumValue } from './make-enum'

/** Where a banner, grid cell, picture, link or card of a decorated page leads. */
export const DecorationJumpType = makeEnum({
  ONLY_SHOW: 'decoration_jump_none',
  /** A module of the app. */
  FORWARD_MINIPROGRAM: 'decoration_jump_page_weixin_mp',
  FORWARD_MINIPROGRAM_V2: 'decoration_jump_page_weixin_mp_v2',
  FORWARD_GOOD: 'decoration_jump_single_goods',
  /** Another WeChat mini-program. */
  FORWARD_OTHER: 'decoration_jump_other_weixin_mp',
  FORWARD_ESSAY: 'decoration_jump_artical',
  /** Another decorated page. */
  FORWARD_PAGE: 'decoration_jump_decoration_page',
  FORWARD_Link: 'decoration_jump_url',
  FORWARD_GOODS_LIST: 'decoration_jump_goods_list',
  FORWARD_FULL_PRODUCT_LIST: 'decoration_jump_full_product_list',
  FORWARD_KEYWORD_PRODUCT_LIST: 'decoration_jump_keyword_product_list',
  FORWARD_CATEGORY_PRODUCT_LIST: 'decoration_jump_category_product_list',
})
export type DecorationJumpType = EnumValue<typeof DecorationJumpType>
