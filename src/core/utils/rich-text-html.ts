const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' }

/** For a plain text that becomes part of an HTML text. */
export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (sign) => entities[sign])

const videoFile = /\.(mp4|3gp|m3u8|avi|wmv|mpeg)$/

/** Frames aren't drawn; one that plays a video file becomes that video. */
function videoOfFrame(frame: string): string {
  const [, quoted] = /\ssrc\s*=\s*("[^"]*"|'[^']*')/i.exec(frame) ?? []
  const source = quoted?.slice(1, -1) ?? ''
  if (!videoFile.test(source.split('?')[0])) return ''
  return `<video style="width:100%" src="${source.replace(/[<>"']/g, (sign) => entities[sign])}"></video>`
}

/** Fits product descriptions, which editors wrote for wide pages, to the phone. What is safe is the rich text component's to say. */
export function cleanRichTextHtml(html?: string | null): string {
  if (!html) return ''
  return html
    .replace(/<img\b[^>]*>/gi, (image) => image.replace(/\s(style|width|height)\s*=\s*("[^"]*"|'[^']*')/gi, ''))
    .replace(/style="[^"]*"/gi, (style) => style.replace(/(["\s;])width\s*:[^;"]*;/gi, '$1max-width:100%;'))
    .replace(/<img/gi, '$& style="max-width:100%;height:auto;display:block;margin:10px 0;"')
    .replace(/\n/g, '')
    .replace(/<video/gi, '$& style="width:100%"')
    .replace(/<section/g, '<div')
    .replace(/\/section>/g, '/div>')
    .replace(/<\/iframe\s*>/g, '')
    .replace(/<iframe\b[^>]*>/g, videoOfFrame)
    .replace(/&deg;/g, '°')
    .replace(/&prime;/g, '′')
    .replace(/&Prime;/g, '″')
}
