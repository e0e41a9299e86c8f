/*
 * Turns the jump records of decorated pages into navigation. `dispatchDecorationJump` finds the
 * handler for a `jumpType` and gives it the content and the whole record; handlers bring the
 * content into the form their target in `decoration-targets` takes. `jumpFromRichTextLink` first
 * unpacks a link's `href`, then goes the same way.
 */
import { BusinessType } from '@/core/enums/business-type'
import { JumpLinkType } from '@/core/enums/decoration'
import { DecorationJumpType } from '@/core/enums/decoration-jump-type'
import { readRecord } from '@/core/utils/json'
import * as to from './decoration-targets'
import type { DecorationGoods, DecorationJumpData, SpecialPage } from './decoration-targets'
import type { Id } from './detail-pages'
import { jumpToModule } from './modules'

type Jump = (content: unknown, jump: DecorationJumpData) => unknown

/**
 * Content comes untyped: 5 becomes `'5'`, while an object, a list or nothing becomes an empty
 * text.
 */
const textOf = (content: unknown): string => (typeof content === 'string' || typeof content === 'number' ? String(content) : '')

const toModule: Jump = (content, jump) =>
  to.jumpToMiniProgramModule(Array.isArray(content) ? content.map(textOf) : textOf(content), jump)

/** Kind of link → what a tap does. */
const decorationJumps: Readonly<Record<DecorationJumpType, Jump>> = {
  [DecorationJumpType.ONLY_SHOW]: () => undefined,
  [DecorationJumpType.FORWARD_MINIPROGRAM]: toModule,
  [DecorationJumpType.FORWARD_MINIPROGRAM_V2]: toModule,
  [DecorationJumpType.FORWARD_GOOD]: (content) => to.jumpToGoods(readRecord<DecorationGoods>(content)),
  // The content goes on unread; the link type tells `jumpToModule` what it is.
  [DecorationJumpType.FORWARD_OTHER]: (jumpContent) =>
    jumpToModule(BusinessType.Scenic, { linkType: JumpLinkType.wxMiniProgram, jumpContent }),
  [DecorationJumpType.FORWARD_ESSAY]: (content) => to.jumpToArticle(textOf(content)),
  [DecorationJumpType.FORWARD_PAGE]: (content) => to.jumpToSpecialPage(readRecord<SpecialPage>(content)),
  // An empty text ends the tap here. The record goes along because its `isLogin` decides whether a
  // guest must sign in first.
  [DecorationJumpType.FORWARD_Link]: (content, jump) => textOf(content) && to.jumpToLink(textOf(content), jump),
  // The content only says whether to jump; the list's ids come from the record itself.
  [DecorationJumpType.FORWARD_GOODS_LIST]: (content, jump) => content && to.jumpToGoodsList(jump),
  [DecorationJumpType.FORWARD_FULL_PRODUCT_LIST]: () => to.jumpToRouteList(),
  [DecorationJumpType.FORWARD_KEYWORD_PRODUCT_LIST]: (content) => to.jumpToRouteList({ name: textOf(content) }),
  [DecorationJumpType.FORWARD_CATEGORY_PRODUCT_LIST]: (content) => to.jumpToRouteList({ categoryId: textOf(content) }),
}

/**
 * A map finds only the listed kinds, where a plain object would also answer to inherited names
 * such as `constructor`. It takes an undefined type as well.
 */
const jumpsByType = new Map<string | undefined, Jump>(Object.entries(decorationJumps))

/** Follows the jump record of a decorated page's item; kinds that this app doesn't know do nothing. */
export async function dispatchDecorationJump(
  jumpType: string | undefined,
  jumpContent?: unknown,
  jump: DecorationJumpData = {},
): Promise<void> {
  await jumpsByType.get(jumpType)?.(jumpContent, jump)
}

interface NestedJump extends DecorationJumpData {
  jumpTarget?: string | Id[]
}

/** A link in rich text: its `href` holds a jump record, whose content may be a record again. */
export async function jumpFromRichTextLink({ href }: { href?: string }): Promise<void> {
  const jump = readRecord<DecorationJumpData>(href)
  const { jumpType, jumpContent } = jump
  // For other kinds a record is the content itself, such as the goods to open, and must arrive
  // whole.
  const mayNest = jumpType === DecorationJumpType.FORWARD_Link || jumpType === DecorationJumpType.FORWARD_MINIPROGRAM
  if (mayNest && isRecord(jumpContent)) {
    // The outer type stays, but the inner record takes over as the jump. With `{ jumpTarget: '/a',
    // isLogin: 1 }` inside a link, `/a` opens for signed-in users only, whatever the outer
    // `isLogin` says.
    await dispatchDecorationJump(jumpType, readRecord<NestedJump>(jumpContent).jumpTarget, jumpContent)
  } else await dispatchDecorationJump(jumpType, jumpContent, jump)
}

/**
 * Lists are left out: several lines of business are content, not a nested record.
 */
const isRecord = (value: unknown): value is DecorationJumpData =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
