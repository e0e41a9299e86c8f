/*
 * Serves decorated pages and the goods their widgets load. A layout is found by id, turned into
 * JSON text by `contentOf` and passed through `withAddresses`; homes are compressed after that.
 * Goods take a similar path, from a topic through marks and paging to the answer.
 */
import lz from 'lz-string'
import { HomePageType } from '../../src/core/enums/decoration'
import { switches } from '../control'
import { nothing, ok, pageOf } from '../lib/answers'
import { needs, service } from '../lib/service'
import { withAddresses } from '../lib/stored'
import type { Layout } from './layout'
import { goodsFor, lists } from './lists'
import { markedGoods } from './marks'
import { layouts } from './pages'
import { homes } from './pages/module-homes'

/** What operators compose: pages, and the lists that their widgets show. */
export const decoration = service()

decoration.route('/', lists)

/**
 * The result is text, not an object: `content` in both page answers is a JSON string within JSON.
 */
const contentOf = ({ title, light, immersive, color, widgets }: Layout) =>
  JSON.stringify({
    title,
    pages: [
      {
        id: '1',
        themeColor: light ? 2 : 1,
        immersiveNavbar: immersive ?? false,
        background: color ? { type: 2, color } : { type: 1 },
        widgetSchemas: widgets,
      },
    ],
  })

const layoutOf = (id = '') => layouts.find((layout) => layout.id === id)

/** Homes come compressed, all other pages plain. */
decoration.get('/queryHomeDecoration', needs('type'), (call) => {
  const type = Number(call.req.query('type'))
  // Only the main home follows the switch; without a choice there, the entry in `homes` applies,
  // as for all other types.
  const chosen = type === HomePageType.Home ? switches(call.var.world).home : undefined
  const layout = layoutOf(chosen || homes[type])
  if (!layout) return nothing(call)
  // Addresses have to go in before compression, as the compressed text can't be searched for them.
  return ok(call, {
    decorationId: layout.id,
    content: lz.compressToBase64(withAddresses(call, contentOf(layout))),
    compressResponse: true,
    componentProductTags: layout.tags ?? null,
  })
})

decoration.get('/getDecorationPage', needs('id'), (call) => {
  const layout = layoutOf(call.req.query('id'))
  if (!layout) return nothing(call)
  const content = withAddresses(call, contentOf(layout))
  return ok(call, { decorationId: layout.id, content, compressResponse: false, componentProductTags: layout.tags ?? null })
})

decoration.get('/pageQueryRecommendList', needs('decorationId', 'contentId'), (call) => {
  // One widget wants its goods all at once.
  const { contentTag, contentId, tagId, pageNo = 1, pageSize, compressResponse } = call.req.query()
  // The most specific name wins: tab, then tag, then the widget's own id. Only the requested page
  // passes through `withAddresses`.
  const page = withAddresses(call, pageOf(markedGoods(call, goodsFor(tagId || contentTag || contentId)), pageNo, pageSize))
  return ok(call, compressResponse === 'true' ? lz.compressToBase64(JSON.stringify(page)) : page)
})
