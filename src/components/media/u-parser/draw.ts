/*
 * Turns parsed rich text into Vue nodes. `drawNodes` passes texts through and gives each element
 * its style, then lets the entry in `special` draw it or falls back to `drawElement`. Both come
 * back to `drawNodes` for children that are to be drawn, so the tree is walked from the top down.
 * The same `options` travel along and carry taps, plays and failures out to the caller, while
 * `isLinked` tells everything below a link that it stands in one.
 */
import { h, type VNodeArrayChildren, type VNodeChild } from 'vue'
import RichTextAudio from './rich-text-audio.vue'
import RichTextGoodsList from './rich-text-goods-list.vue'
import RichTextShopList from './rich-text-shop-list.vue'
import type { RichElement, RichNode } from './rich-text'
import type { TagStyles } from './tag-styles'

export type RichAttributes = Readonly<Record<string, string | undefined>>

export interface DrawOptions {
  tagStyle: TagStyles
  lazyLoad: boolean
  tapPicture: (picture: RichAttributes) => void
  tapLink: (link: RichAttributes) => void
  play: (event: Event) => void
  fail: (source: string, element: RichAttributes) => void
}

type Draw = (element: RichElement, style: string, options: DrawOptions, isLinked: boolean) => VNodeChild

/** What isn't drawn as the element of its name. */
const special: Readonly<Record<string, Draw | undefined>> = {
  // Inside a link a picture has no tap of its own and no `data-picture`; the click bubbles up to
  // the `a`, so one tap doesn't do two things.
  img: ({ attrs }, style, { lazyLoad, tapPicture, fail }, isLinked) =>
    h('img', {
      src: attrs.src,
      alt: attrs.alt ?? '',
      style,
      loading: lazyLoad ? 'lazy' : 'eager',
      decoding: 'async',
      'data-picture': isLinked ? undefined : '',
      onClick: isLinked ? undefined : () => tapPicture(attrs),
      onError: () => fail('img', attrs),
    }),
  // The `href` isn't put on the element, so the browser doesn't navigate by itself; `tapLink` gets
  // it among the attributes.
  a: ({ attrs, children }, style, options) =>
    h(
      'a',
      { style, role: 'link', 'data-anchor': attrs.id ?? attrs.name, onClick: () => options.tapLink(attrs) },
      drawNodes(children, options, true),
    ),
  video: (element, style, { play, fail }) =>
    h('video', {
      src: sourceOf(element),
      poster: element.attrs.poster,
      style,
      controls: true,
      playsinline: true,
      preload: 'metadata',
      onPlay: play,
      onError: () => fail('video', element.attrs),
    }),
  audio: (element, _, { play, fail }) => {
    // HTML lets `controls` stand without a value, so its presence is what counts below, not its
    // text.
    const { controls, poster, name } = element.attrs
    return h(RichTextAudio, {
      src: sourceOf(element),
      controls: controls !== undefined,
      poster,
      name,
      onPlay: play,
      onError: () => fail('audio', element.attrs),
    })
  },
  // `sourceOf` reads the address for the parent. The answer here must not be null or undefined, or
  // `??` in `drawNodes` would draw the element after all.
  source: () => '',
  'rich-text-goods-list': ({ attrs }) => h(RichTextGoodsList, { item: attrs.item }),
  'rich-text-shop-list': ({ attrs }) => h(RichTextShopList, { item: attrs.item }),
  // Calls `drawElement` directly; by way of `drawNodes` the table would find this entry again,
  // without end.
  table: (element, style, options, isLinked) =>
    h('div', { class: 'rich-text-table' }, [drawElement('table', element, style, options, isLinked)]),
  text: (element, style, options, isLinked) => drawElement('span', element, style, options, isLinked),
}

/**
 * The element's own `src` goes first, then that of the first direct child that has one, as with
 * several `source` children.
 */
const sourceOf = ({ attrs, children }: RichElement): string | undefined =>
  attrs.src ?? children.map((child) => (typeof child === 'string' ? undefined : child.attrs.src)).find(Boolean)

/** Paragraphs of words stand apart; those of pictures join, for long pictures come in slices. */
const holdsWords = ({ children }: RichElement): boolean =>
  children.some((child) => (typeof child === 'string' ? Boolean(child.trim()) : holdsWords(child)))

function drawElement(tag: string, element: RichElement, style: string, options: DrawOptions, isLinked: boolean) {
  const { attrs, children } = element
  const { colspan, rowspan, start, id } = attrs
  const isWords = tag === 'p' && holdsWords(element)
  return h(
    tag,
    { class: isWords ? 'rich-text-words' : undefined, style: style || undefined, colspan, rowspan, start, 'data-anchor': id },
    drawNodes(children, options, isLinked),
  )
}

export const drawNodes = (nodes: readonly RichNode[], options: DrawOptions, isLinked = false): VNodeArrayChildren =>
  nodes.map((node) => {
    if (typeof node === 'string') return node
    // The element's own style stands last, so it wins where the tag's style sets the same
    // property.
    const style = [options.tagStyle[node.name], node.style].filter(Boolean).join(';')
    return special[node.name]?.(node, style, options, isLinked) ?? drawElement(node.name, node, style, options, isLinked)
  })
