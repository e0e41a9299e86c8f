import type { Component, InjectionKey } from 'vue'
import type { DecorationPage, DecorationProject, WidgetSchema } from './model'
import { defaultProps } from './registry'

/**
 * What a widget's component gets, as its one prop `widget`. The common style and the widget's
 * class fall through to its root element.
 */
export interface Widget<Props = Record<string, unknown>> {
  /** The layout's settings over the defaults of the kind. */
  props: Props
  schema: WidgetSchema
  projectId: string
  /** Labels of goods as JSON text. */
  componentProductTags?: string
  /** How many widgets of this kind the page has. */
  sameWidgetCount: number
  isRootHomePage: boolean
  page: Omit<DecorationPage, 'widgetSchemas'>
}

/** Widget name to the component that draws it. An area hands its own map to `decorated-page`. */
export type WidgetMap = Record<string, Component>

export const areaWidgetsKey: InjectionKey<WidgetMap> = Symbol('widgets of the area')

const kindOf = ({ reference, name }: WidgetSchema) => `${reference?.name ?? ''}-${name ?? ''}`

const present = <T>(list?: readonly (T | null | undefined)[] | null): T[] => (list ?? []).filter((entry): entry is T => Boolean(entry))

/** Settings without a value leave the default in place. */
const given = (props: WidgetSchema['props']) => Object.fromEntries(Object.entries(props ?? {}).filter(([, value]) => value !== null))

/** The widgets of a project, in the order of drawing. */
export function widgetsOf(project: DecorationProject, isRootHomePage = false): Widget[] {
  const pages = present(project.pages)
  const { widgetSchemas: first, ...page } = pages[0] ?? {}
  const counts = new Map<string, number>()
  for (const schema of present(first)) counts.set(kindOf(schema), (counts.get(kindOf(schema)) ?? 0) + 1)
  return pages.flatMap(({ widgetSchemas }) =>
    present(widgetSchemas).map((schema) => ({
      props: { ...defaultProps(schema), ...given(schema.props) },
      schema,
      projectId: project.id,
      componentProductTags: project.componentProductTags,
      sameWidgetCount: counts.get(kindOf(schema)) ?? 0,
      isRootHomePage,
      page,
    })),
  )
}

export const widgetClassName = (projectId: string, widgetId: string | number) => `widget-schema-${projectId}-${widgetId}`
