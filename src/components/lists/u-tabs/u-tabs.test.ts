// @vitest-environment happy-dom
import { createApp, defineComponent, h, nextTick, ref } from 'vue'
import { describe, expect, it } from 'vitest'
import UTabs from './u-tabs.vue'

/** A strip whose host binds `value` both ways; `told` is what it heard, in order. */
function mountTabs() {
  const value = ref(0)
  const told: string[] = []
  const host = document.createElement('div')
  const app = createApp(
    defineComponent(() => () =>
      h(UTabs, {
        tabs: [{ name: '全部' }, { name: '待付款' }, { name: '已关闭', disabled: true }],
        field: 'name',
        value: value.value,
        'onUpdate:value': (index: number) => {
          value.value = index
          told.push(`value ${index}`)
        },
        // Notes the host's value at the moment of the event: `change 1 while 1` can come about
        // only if `update:value` was heard first.
        onChange: (index: number) => told.push(`change ${index} while ${value.value}`),
        onClickItem: (index: number) => told.push(`click ${index}`),
      }),
    ),
  )
  app.mount(host)
  // Looked up anew at each call, so the answers follow what is rendered by then.
  const tabs = () => [...host.querySelectorAll<HTMLElement>('[role="tab"]')]
  const selected = () => tabs().findIndex((tab) => tab.getAttribute('aria-selected') === 'true')
  return { value, told, tabs, selected }
}

describe('u-tabs', () => {
  // A click is told in all three cases, but only another enabled tab moves the value: index 2 is
  // disabled, so 0 stays selected.
  it.each([
    ['another tab', 1, ['value 1', 'change 1 while 1', 'click 1'], 1],
    ['the selected tab', 0, ['click 0'], 0],
    ['a disabled tab', 2, ['click 2'], 0],
  ])('a tap on %s', async (_name, index, told, selected) => {
    const strip = mountTabs()
    strip.tabs()[index].click()
    await nextTick()
    expect(strip.told).toEqual(told)
    expect(strip.selected()).toBe(selected)
  })

  it('follows the value of its host without calling it a change', async () => {
    const strip = mountTabs()
    strip.value.value = 1
    await nextTick()
    await nextTick()
    // Here the host sets the value itself; the strip still tells it once through `update:value`,
    // but no `change` and no `click`.
    expect(strip.told).toEqual(['value 1'])
    expect(strip.selected()).toBe(1)
  })
})
