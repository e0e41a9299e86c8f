/*
 * Reduces server HTML to a tree of texts and plain records that can be drawn without inserting any
 * HTML. `parseRichText` has DOMPurify clean the markup into a DOM, then `childrenOf` and `read`
 * call each other down that tree. For each element `attrsOf` and `styleOf` filter once more, so
 * the lists of tags, attributes and styles decide what a drawer can meet. A new tag or property
 * has to be added there first.
 */
import purify from 'dompurify'

/** Server HTML as plain data: only what stands in the lists below gets this far. */
export type RichNode = string | RichElement

export interface RichElement {
  name: string
  attrs: Readonly<Record<string, string>>
  style: string
  children: readonly RichNode[]
}

const blocks = 'div p h1 h2 h3 h4 h5 h6 ul ol li dl dt dd blockquote pre hr section article header footer figure figcaption center'
const inlines = 'span a b strong i em u s del ins sub sup small big mark code font label text br'
const tables = 'table caption colgroup col thead tbody tfoot tr th td'
const media = 'img video audio source'
const ownNodes = 'rich-text-goods-list rich-text-shop-list'
const tags = [blocks, inlines, tables, media, ownNodes].join(' ').split(' ')

const attributes = 'href src poster alt name id controls item colspan rowspan start color align style'.split(' ')

/** Text and boxes in the flow. Nothing that leaves it: a text can't lie over the page or reach out to another site. */
const styles =
  /^(color|background-color|font-.+|text-(align|indent|decoration.*)|line-height|letter-spacing|white-space|word-.+|overflow-wrap|vertical-align|list-style-type|(margin|padding)-.+|border-(?!image).+|(min-|max-)?(width|height)|display|float|clear|flex-.+|justify-content|align-items|box-sizing)$/
/**
 * Tested on the value, after the name has passed: `margin-left` is allowed, but `-20px` is
 * dropped, so a box can't be pulled over its neighbours.
 */
const unsafeStyle = /^-|url|image|expression|attr\(|var\(/i

export function parseRichText(html: string): readonly RichNode[] {
  const body = purify.sanitize(html, { RETURN_DOM: true, ALLOWED_TAGS: tags, ALLOWED_ATTR: attributes, ALLOW_DATA_ATTR: false, ALLOW_ARIA_ATTR: false })
  return body ? childrenOf(body) : []
}

const childrenOf = (parent: Node): RichNode[] => Array.from(parent.childNodes).flatMap(read)

function read(node: Node): RichNode[] {
  if (node.nodeType === Node.TEXT_NODE) return node.textContent ? [node.textContent] : []
  if (!isElement(node)) return []
  const name = node.localName
  // An element that isn't listed goes together with everything inside it.
  if (!tags.includes(name)) return []
  return [{ name, attrs: attrsOf(node), style: styleOf(node), children: childrenOf(node) }]
}

const isElement = (node: Node): node is HTMLElement => node.nodeType === Node.ELEMENT_NODE && 'style' in node

const attrsOf = (element: HTMLElement): Record<string, string> =>
  Object.fromEntries(
    Array.from(element.attributes)
      .filter(({ name, value }) => name !== 'style' && attributes.includes(name) && (!/^(src|poster)$/.test(name) || isMediaAddress(value)))
      .map(({ name, value }) => [name, value]),
  )

/**
 * Besides web addresses and data images, an address passes if no colon stands before its first
 * `/`, `?` or `#`: `pic/a:1.png` does, `blob:1` doesn't.
 */
const isMediaAddress = (address: string) => /^(https?:|data:image\/)/i.test(address.trim()) || !/^[^/?#]*:/.test(address)

function styleOf(element: HTMLElement): string {
  const { style } = element
  // A parsed style lists longhands: `margin: 5px` comes as `margin-top` and its siblings, which is
  // why the pattern does without the bare name.
  const kept = Array.from(style)
    .filter((name) => styles.test(name) && !unsafeStyle.test(style.getPropertyValue(name)))
    .map((name) => `${name}:${style.getPropertyValue(name)}`)
  const color = element.getAttribute('color')
  const align = element.getAttribute('align')
  // Put in front so that the `style` attribute wins: of `color:red;color:blue` the later one
  // counts.
  if (color && /^#?\w+$/.test(color)) kept.unshift(`color:${color}`)
  if (align && /^\w+$/.test(align)) kept.unshift(`text-align:${align}`)
  return kept.join(';')
}
