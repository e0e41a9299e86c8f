/*
 * Runs `cleanRichTextHtml` once per row and compares the whole output, so the order of its
 * replacements shows in the expected text.
 */
import { expect, it } from 'vitest'
import { cleanRichTextHtml } from './rich-text-html'

const image = '<img style="max-width:100%;height:auto;display:block;margin:10px 0;"'

// A width rule is replaced only after a quote, blank or semicolon and with a semicolon behind it,
// so `border-width` and the last `width:3px` stay. Double quotes from a single-quoted `src` are
// escaped, which keeps them inside the attribute.
it.each([
  ['picture sizes', `<IMG width="900" style='width:900px' src="a.png" height='20'>`, `${image.replace('<img', '<IMG')} src="a.png">`],
  ['width rules', '<p style="width:900px;max-width:50%;border-width:2px;color:red;width:3px">', '<p style="max-width:100%;max-width:50%;border-width:2px;color:red;width:3px">'],
  ['sections', '<section>a\nb</section>', '<div>ab</div>'],
  ['signs', '26&deg;30&prime;', '26°30′'],
  ['a framed video', '<iframe src="https://v.com/a.mp4?t=1&amp;s=2"></iframe>', '<video style="width:100%" src="https://v.com/a.mp4?t=1&amp;s=2"></video>'],
  ['a framed page', 'a<iframe src="https://v.com/a.html"></iframe>b', 'ab'],
  ['a frame that breaks out', `<iframe src='x" onerror="steal()" a=".mp4'></iframe>`, '<video style="width:100%" src="x&quot; onerror=&quot;steal()&quot; a=&quot;.mp4"></video>'],
  ['nothing', undefined, ''],
])('cleans %s', (_, html, expected) => {
  expect(cleanRichTextHtml(html)).toBe(expected)
})
