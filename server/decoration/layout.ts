import type { CommonProps, WidgetSchema } from '../../src/components/decoration-engine/model'

/** A decorated page as operators leave it in the service. */
export interface Layout {
  id: string
  title: string
  /** White text in the status bar. */
  light?: boolean
  /** The page begins under a transparent navigation bar. */
  immersive?: boolean
  color?: string
  widgets: WidgetSchema[]
  /** Labels of a widget, or of one of its tabs. */
  tags?: { comId: string; subComId?: string; tags: { id: string; name: string }[] }[]
}

/** How a widget stands on its page; px of a 375-wide screen. */
export interface Look {
  /** What its goods and its labels go by. */
  id?: string
  top?: number
  sides?: number
  bottom?: number
  padding?: readonly [top: number, sides: number, bottom: number]
  radius?: number
  color?: string
  size?: number
  weight?: number
  ink?: string
  align?: 'left' | 'center' | 'right'
  layer?: number
  /** Drawn only when it comes near; the place that is kept for it until then. */
  height?: number
}

function commonProps(look: Look): CommonProps {
  const [above, aside, below] = look.padding ?? []
  return {
    marginTop: look.top,
    marginBottom: look.bottom,
    marginLeft: look.sides,
    marginRight: look.sides,
    paddingTop: above,
    paddingBottom: below,
    paddingLeft: aside,
    paddingRight: aside,
    borderTopLeftRadius: look.radius,
    borderTopRightRadius: look.radius,
    borderBottomLeftRadius: look.radius,
    borderBottomRightRadius: look.radius,
    backgroundColor: look.color,
    fontSize: look.size,
    fontWeight: look.weight,
    color: look.ink,
    textAlign: look.align,
    zIndex: look.layer,
    ...(look.height ? { minHeight: { type: 1 }, calculateHeight: look.height } : {}),
  }
}

let widgets = 0

/** Widgets without an id of their own are numbered. */
export const widget = (name: string, props: Record<string, unknown> = {}, look: Look = {}): WidgetSchema => ({
  id: look.id ?? String(++widgets),
  name,
  reference: { name: 'Official' },
  props,
  commonProps: commonProps(look),
})
