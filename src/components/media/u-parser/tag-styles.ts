/** Style texts by tag; what the text itself says of an element comes after them. */
export type TagStyles = Readonly<Record<string, string | undefined>>

export const defaultTagStyles: TagStyles = {
  img: 'display:block; width: 100%; height: auto;',
  div: 'text-align: justify; word-break: break-all;',
  p: 'text-align: justify; word-break: break-all; line-height: 28px;',
  a: 'display: inline;',
  video: 'width: 100%; height: 225px; display:block; margin: 5px 0;',
  text: 'display: inline; text-align: justify;',
}
