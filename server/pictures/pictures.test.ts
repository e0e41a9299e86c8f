// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { picture } from '.'

/**
 * Close pairs such as `home` and `home_select` put the uniqueness check to work; the last path
 * carries characters that would break the XML if they got in raw.
 */
const paths = [
  '/scenic/huangguoshu.jpg',
  '/scenic/xijiang-night.jpg',
  '/scenic/天眼.jpg',
  '/scenic/zhaoxing-dong.jpg',
  '/photo/1.jpg',
  '/photo/2.jpg',
  '/hotel/room-1.jpg',
  '/food/酸汤鱼.jpg',
  '/food/noodle.jpg',
  '/show/dance.jpg',
  '/avatar/7.jpg',
  '/route/line.jpg',
  '/goods/1.jpg',
  '/car/suv.jpg',
  '/tabbar/home.png',
  '/tabbar/home_select.png',
  '/tabbar/reservation.gif',
  '/common/no-data.png',
  '/mine/coupon/used.png',
  '/ticket/icon_unheard_of.png',
  '/a/<b>&"c".jpg',
]

test('every path has its own light, well-formed drawing, the same each time', () => {
  const drawings = paths.map((path) => picture(path))
  // Drawing the whole list a second time catches any state that outlives a call.
  expect(paths.map((path) => picture(path))).toEqual(drawings)
  expect(new Set(drawings).size).toBe(paths.length)

  for (const [i, svg] of drawings.entries()) {
    const parsed = new DOMParser().parseFromString(svg, 'image/svg+xml')
    expect(parsed.querySelector('parsererror'), paths[i]).toBeNull()
    expect(parsed.documentElement.tagName, paths[i]).toBe('svg')
    // The one web address let through is the SVG namespace, and only when a quote follows it
    // directly.
    expect(svg, paths[i]).not.toMatch(/NaN|undefined|<script|https?:\/\/(?!www\.w3\.org\/2000\/svg")/)
    expect(svg.length, paths[i]).toBeLessThan(9000)
  }
})

// With no size given, 750 × 3/4 is 562.5 and comes out as 563. One given side sets the other, and
// two given sides override the natural shape.
test.each([
  ['/photo/1.jpg', undefined, undefined, '750', '563'],
  ['/home/banner-1.jpg', 702, undefined, '702', '300'],
  ['/avatar/1.jpg', undefined, 90, '90', '90'],
  ['/photo/1.jpg', 200, 400, '200', '400'],
])('%s asked for at %s × %s', (path, width, height, drawnWidth, drawnHeight) => {
  expect(picture(path, width, height)).toContain(`width="${drawnWidth}" height="${drawnHeight}"`)
})
