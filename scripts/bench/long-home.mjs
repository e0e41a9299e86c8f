/** The home as operators could make it: 200 widgets, beside the sample home. */
const manyWidgets = '2001000000000000094'

/** The first one with words: above it stand pictures alone. */
const firstWidget = '[data-page="/pages/index/index"] [class*="widget-schema-"] + [class*="widget-schema-"]'

export const longHomeBeside = ({ app }) => [
  { ...app, first: firstWidget, services: { home: manyWidgets } },
  { ...app, first: firstWidget, services: { home: '' } },
]
