// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { entryCodesOf, pictureOf } from './entry-codes'

// Title A stands in both tickets and gathers x and y in that order, while B follows with z. The
// last code isn't JSON and adds no group.
it('joins the places of all combined tickets by title, and passes over what is no record', () => {
  const codes = [{ A: [{ assistNo: 'x' }] }, { A: [{ assistNo: 'y' }], B: [{ assistNo: 'z' }] }]
  const ticketCode = [...codes.map((code) => ({ code: JSON.stringify(code) })), { code: 'iVBOR' }]
  const place = (value: string) => ({ numbers: [{ label: '核销码', value }] })
  expect(entryCodesOf({ orderId: '1', resourcesSkuId: '100', ticketPlatform: 53, ticketCode })?.groups).toEqual([
    { title: 'A', codes: [place('x'), place('y')] },
    { title: 'B', codes: [place('z')] },
  ])
})

// Only the bare text gets the prefix; an address, with or without its scheme, a finished data URL
// and an empty code stay as they are.
it.each([
  ['iVBOR', 'data:image/png;base64,iVBOR'],
  ['data:image/png;base64,iVBOR', 'data:image/png;base64,iVBOR'],
  ['//x/a.png', '//x/a.png'],
  ['https://x/a.png', 'https://x/a.png'],
  ['', ''],
])('shows the code %j as %j', (code, picture) => expect(pictureOf(code)).toBe(picture))
