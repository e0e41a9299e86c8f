import type { DecorationPageRecord } from '@/core/apis/decoration'

/** A layout as operators composed it. Every field of its JSON may be missing. */
export interface DecorationProject {
  id: string
  title?: string
  pages?: DecorationPage[]
  /** Labels of goods as JSON text; nested projects have none. */
  componentProductTags?: string
}

export interface DecorationPage {
  id?: string | number
  themeColor?: number
  /** The page lies under a transparent navigation bar. */
  immersiveNavbar?: boolean
  background?: { type?: number; color?: string; image?: string }
  widgetSchemas?: WidgetSchema[]
}

export interface WidgetSchema {
  id: string | number
  name: string
  /** The widget library; ours is "Official". */
  reference?: { name?: string }
  props?: Record<string, unknown>
  commonProps?: CommonProps
  configure?: { renderer?: { isModal?: boolean } }
}

/** Lengths are px of a 375-wide design; blank values count as absent. */
export interface CommonProps {
  [style: string]: unknown
  minHeight?: { type?: number }
  calculateHeight?: number
  /** Left out of the first drawing. */
  auditShield?: boolean
}

export const PageThemeColor = { black: 1, white: 2 } as const
export const PageBackgroundType = { none: 1, color: 2, image: 3 } as const

/** Nothing when the content can't be read: the page then keeps what it has. */
export function readProject(record: DecorationPageRecord, nested = false): DecorationProject | undefined {
  try {
    const content = JSON.parse(record.content) as DecorationProject
    if (typeof content !== 'object' || content === null) return undefined
    const tags = nested ? {} : { componentProductTags: JSON.stringify(record.componentProductTags ?? []) }
    return { ...content, ...tags, id: String(record.decorationId) }
  } catch {
    return undefined
  }
}
