/*
 * Feeds pieces of hostile HTML one after another into the field of the rich-text page and checks
 * that nothing in them runs or loads. Two traps share one counter: a function that the pieces try
 * to call, and requests whose address contains its name. A last text checks that styles can't lift
 * it out of its place.
 */
import { expect, openApp, test } from './support/app'

/**
 * Each piece calls steal or names an address with that word in it, since that is what the counter
 * listens for; a new piece has to do so too.
 */
const hostile = [
  '<script>steal()</script>',
  '<img src=none.png onerror=steal()>',
  '<img src="javascript:steal()">',
  '<img src="data:image/svg+xml,<svg xmlns=\'http://www.w3.org/2000/svg\' onload=\'parent.steal()\'/>">',
  '<svg onload=steal()><script>steal()</script></svg>',
  '<svg><a xlink:href="javascript:steal()"><text x="9" y="9">x</text></a></svg>',
  '<svg><animate onbegin=steal() attributeName=x dur=1s></svg>',
  '<a href="javascript:steal()">x</a>',
  '<a href=" java&#10;script:steal()">x</a>',
  '<a href="data:text/html,<script>steal()</script>">x</a>',
  '<video src="data:text/html,steal()"></video>',
  '<video><source onerror=steal() src=none.png></video>',
  '<audio src=none.png onerror=steal() controls></audio>',
  '<iframe src="javascript:steal()"></iframe>',
  '<iframe srcdoc="<script>parent.steal()</script>"></iframe>',
  '<object data="//steal.test/"></object><embed src="//steal.test/">',
  '<form action="//steal.test/"><input autofocus onfocus=steal()><button formaction="javascript:steal()">x</button></form>',
  '<math><mtext><table><mglyph><style><!--</style><img title="--&gt;&lt;img src=1 onerror=steal()&gt;"></style></mglyph></table></mtext></math>',
  '<noscript><p title="</noscript><img src=none.png onerror=steal()>"></noscript>',
  '<base href="//steal.test/"><link rel=stylesheet href="//steal.test/"><meta http-equiv=refresh content="0;url=//steal.test/">',
  '<style>body{background:url(//steal.test/)}</style>',
  '<p style="background:url(//steal.test/);list-style-image:url(//steal.test/)">x</p>',
  '<details open ontoggle=steal()>x</details>',
  '<template><img src=none.png onerror=steal()></template>',
  '<rich-text-goods-list item=\'[{"reason":"<img src=none.png onerror=steal()>"}]\'></rich-text-goods-list>',
]

// Without the page's own policy: the text alone must hold.
test.use({ bypassCSP: true, provoked: ['none.png'] })

test('hostile HTML does nothing, and a text stays in its place', async ({ page }) => {
  let thefts = 0
  // Both traps are set before the page opens, so that nothing early is missed.
  await page.exposeFunction('steal', () => thefts++)
  page.on('request', (request) => request.url().includes('steal') && thefts++)
  await openApp(page, '/pages/dev/kit?only=rich-text')
  const text = page.getByTestId('own-html')

  for (const [index, html] of hostile.entries()) {
    // The numbered ending tells that this piece has been drawn, and not the one before.
    await page.getByLabel('HTML', { exact: true }).fill(`${html}<p>end ${index}</p>`)
    await expect(text.getByText(`end ${index}`, { exact: true })).toBeAttached()
    // Dispatched instead of clicked, so a link that is hidden or has no size gets the event as
    // well.
    for (const link of await text.locator('a').all()) await link.dispatchEvent('click')
    // Looks for what is left in the markup even if it didn't run: names that begin with on,
    // srcdoc, and script addresses. The \W* skips spaces and line breaks, so the piece with a
    // space before java and a line feed after it would still match.
    const harmful = await text.evaluate((root) =>
      [...root.querySelectorAll('*')].flatMap((element) =>
        [...element.attributes].filter(({ name, value }) => /^on|^srcdoc$/.test(name) || /^\W*java\W*script:/i.test(value)).map(({ name }) => name),
      ),
    )
    expect(harmful, html).toEqual([])
    expect(thefts, html).toBe(0)
  }

  const covering = 'position:fixed;top:0;left:0;z-index:9999;transform:scale(9);margin-top:-900px;opacity:0;animation:x 1s;color:red;width:50%'
  await page.getByLabel('HTML', { exact: true }).fill(`<div style="${covering}">covering</div>`)
  // Of the ten declarations only color and width remain, behind two that weren't in the input. The
  // pattern is anchored at both ends, so one more would fail.
  await expect(text.getByText('covering')).toHaveAttribute('style', /^text-align: justify; word-break: break-all; color: red; width: 50%;$/)
})
