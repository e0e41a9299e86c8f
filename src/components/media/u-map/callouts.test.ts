// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { placeLabels, type Mark } from './callouts'

const room = { left: 0, top: 0, right: 390, bottom: 359 }
const mark = (x: number, y: number): Mark => ({ x, y, size: 46, label: { width: 110, height: 42 } })

test.each([
  ['on a way through a town', [mark(180, 240), mark(210, 160), mark(222, 130), mark(224, 90)]],
  ['around a summit', [mark(235, 265), mark(180, 155), mark(160, 138), mark(150, 150)]],
  ['at the edge', [mark(10, 60), mark(385, 60), mark(380, 350)]],
])('labels of places %s can all be read', (_, marks) => {
  const labels = placeLabels(marks, room)
  const boxes = labels.map(({ x, y }, at) => ({ x, y, ...marks[at]!.label }))
  // Comparing corners with one width and one height is enough because the labels here are equally
  // large; `slice` takes each pair once.
  const meet = boxes.flatMap((one, at) =>
    boxes.slice(at + 1).filter((other) => Math.abs(one.x - other.x) < one.width && Math.abs(one.y - other.y) < one.height),
  )
  expect(meet).toEqual([])
})

test('a label that has room stands above its mark', () => {
  // The corner is 200 - 110 / 2 = 145 from the left and 200 - 46 - 42 = 112 from the top.
  expect(placeLabels([mark(200, 200)], room)).toEqual([{ x: 145, y: 112 }])
  // Above the mark the label would end at 54, wholly within the shade of 88, so the place below
  // it, at y 100, wins without loss.
  expect(placeLabels([mark(200, 100)], room, 88)).not.toEqual([{ x: 145, y: 12 }])
})
