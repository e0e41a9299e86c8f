// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest'
import { apiPrefixes } from '@/core/config'
import { shareToWeChat } from './share'

// Takes the fake phone away again, so that its `shareCard` can't reach a later test.
afterEach(() => vi.unstubAllGlobals())

// The three calls cover no options, a picture that already carries processing, which is replaced
// rather than added to, and a title given as undefined, which still gets the default. The GIF
// keeps its bare address.
it('fills a card with the defaults of the app, and cuts the picture to the card', async () => {
  const shareCard = vi.fn(async () => {})
  vi.stubGlobal('varneloPhone', { shareCard })
  await shareToWeChat()
  await shareToWeChat({ title: '西江', imageUrl: 'x/a.jpg?x-image-process=image/resize,l_900', miniProgram: { path: '/a?id=1' } })
  await shareToWeChat({ title: undefined, imageUrl: 'x/a.GIF' })

  const cut = '?x-image-process=image/resize,m_fill,h_120,w_120'
  const miniProgram = { path: '/pages/index/index', type: 2 }
  expect(shareCard.mock.calls).toMatchObject([
    [{ title: 'Varnelo', imageUrl: `${apiPrefixes.obs}/common/logo.png${cut}`, miniProgram }],
    [{ title: '西江', imageUrl: `x/a.jpg${cut}`, miniProgram: { ...miniProgram, path: '/a?id=1' } }],
    [{ title: 'Varnelo', imageUrl: 'x/a.GIF', miniProgram }],
  ])
})
