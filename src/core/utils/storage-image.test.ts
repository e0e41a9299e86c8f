/*
 * Compares what two builders ask of the storage: one writes a whole address from free options, the
 * other just the ending for a mode.
 */
import { expect, it } from 'vitest'
import { ImageProcessMode } from '@/core/enums/media'
import { buildObsImageUrl, imageProcessSuffix } from './storage-image'

const done = '?x-image-process=image'

// 100.7 is floored to 100, and NaN, empty or null settings vanish. The address must end in the
// file type, so `a.png?v=1` comes back unchanged.
it.each([
  ['a.png', { w: 100.7, q: 80 }, `a.png${done}/resize,w_100/quality,q_80/imageslim`],
  ['a.JPEG', { w: 750, h: 560, m: 'mfit' }, `a.JPEG${done}/resize,w_750,h_560,m_mfit/imageslim`],
  ['a.png', { w: NaN, h: '', m: null, imageslim: false }, `a.png${done}`],
  ['a.gif', { w: 100 }, 'a.gif'],
  ['a.png?v=1', { w: 100 }, 'a.png?v=1'],
  ['', {}, ''],
])('asks the storage for %s with %o', (url, options, expected) => {
  expect(buildObsImageUrl(url, options)).toBe(expected)
})

// `p` outranks the mode, so the height of 200 is missing beside `p_50`; an undefined mode falls
// back to fitting by height.
it.each([
  [{ imgUrl: 'a.GIF', w: 750 }, ImageProcessMode.m_lfit_w, ''],
  [{ imgUrl: 'a.png', p: 50, h: 200 }, undefined, `${done}/resize,p_50`],
  [{ imgUrl: 'a.png', h: 200 }, undefined, `${done}/resize,m_lfit,h_200`],
  [{ w: 120, h: 120 }, ImageProcessMode.m_fill, `${done}/resize,m_fill,h_120,w_120`],
])('ends the address of %o', (image, mode, expected) => {
  expect(imageProcessSuffix(image, mode)).toBe(expected)
})
