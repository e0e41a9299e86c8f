// @vitest-environment happy-dom
import { createGenerator } from 'unocss'
import { expect, it } from 'vitest'
import config from '../uno.config'

// The second sheet comes later, and its attribute and pseudo-class make it more specific than a
// lone class. So `hidden` wins only while the configuration gives utilities more weight than that.
it('lets utilities win over the styles of components and controls that load later', async () => {
  const { css } = await (await createGenerator(config)).generate('flex-none hidden', { preflights: false })
  document.head.innerHTML = `<style>${css}</style><style>.icon, .icon[data-v-1]:first-child { display: inline-block }</style>`
  document.body.innerHTML = '<div id="app"><i class="icon hidden" data-v-1></i></div>'
  expect(getComputedStyle(document.querySelector('.icon')!).display).toBe('none')
})
