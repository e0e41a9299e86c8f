/*
 * Answers requests for stored files, from memory, from disk or by drawing them on the spot. Routes
 * are tried in the order they are registered, and a handler passes on with next() what it can't
 * answer. So the narrow paths come first, then sound and film by their endings, then the photo
 * switch, the posters, and last the JSON files and drawings. Moving a wildcard route changes who
 * answers.
 */
import { readFileSync } from 'node:fs'
import { switches } from '../control'
import { addressOf, service, type Call } from '../lib/service'
import { picture } from '../pictures'
import { uploads } from '../uploads'
import { eventDictionaries } from './event-dictionaries'
import { posters } from './posters'
import { provinceFiles } from './province'
import { melody } from './sound'

/** Object storage: JSON that operators edit, what users uploaded, and a drawing for every picture. */
export const storage = service()

// The switch moves only endTime; the start and the link stay the same.
storage.get('/quillor-travel/frontEnd/notice/config.json', (call) =>
  call.json({
    startTime: '2025-01-25 00:00:00',
    endTime: switches(call.var.world).notice ? '2099-12-31 23:59:59' : '2025-01-26 06:00:00',
    noticeUrl: addressOf(call, '/-/site/travel/#/notice'),
  }),
)

storage.get('/uploads/:id', async (call, next) => {
  const file = uploads(call.var.world).get(`/uploads/${call.req.param('id')}`)
  // An unknown upload goes on to the later routes, so one with a picture's ending still gets a
  // drawing.
  if (!file) return next()
  return call.body(await file.arrayBuffer(), 200, { 'Content-Type': file.type || 'application/octet-stream' })
})

/** The app's icon font is the one of its ready-made controls here. */
storage.get('/quillor-travel/miniprogram/common/fonts/:file', (call) => {
  const css = readFileSync('node_modules/vant/lib/icon/index.css', 'utf8')
  // The font is embedded in the stylesheet as base64, so it is cut out of the text. The requested
  // file name plays no part.
  const font = /font\/woff2[^,]*base64,([\w+/=]+)/.exec(css)?.[1] ?? ''
  return call.body(Buffer.from(font, 'base64'), 200, { 'Content-Type': 'font/woff2', 'Cache-Control': 'max-age=3600' })
})

/** Players look for the part that they need next. */
function partOf(call: Call, bytes: Buffer, type: string) {
  // For 1000 bytes, "bytes=100-" gives first 100 and end 999, thus 900 bytes. First stays a
  // string, so "0" is truthy and still gets a 206. Forms that don't match, such as "bytes=-500",
  // get the whole file.
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(call.req.header('Range') ?? '') ?? []
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes' }
  if (!first) return call.body(new Uint8Array(bytes), 200, headers)
  const end = Math.min(Number(last || bytes.length - 1), bytes.length - 1)
  const range = `bytes ${first}-${end}/${bytes.length}`
  // The end of a range is inclusive, that of subarray is not, hence the + 1.
  return call.body(new Uint8Array(bytes.subarray(Number(first), end + 1)), 206, { ...headers, 'Content-Range': range })
}

storage.get('*', (call, next) => (/\.(wav|mp3)$/i.test(call.req.path) ? partOf(call, melody(call.req.path), 'audio/wav') : next()))

/** One film stands for all of them. */
storage.get('*', (call, next) =>
  /\.mp4$/i.test(call.req.path) ? call.body(readFileSync('server/storage/film.webm'), 200, { 'Content-Type': 'video/webm' }) : next(),
)

const isPicture = (path: string) => /\.(png|jpe?g|gif|webp|svg)$/i.test(path)

// Stands before the posters and the drawings, so that a photo set for this world replaces both.
storage.get('*', (call, next) => {
  const { photo } = switches(call.var.world)
  if (!photo || !isPicture(call.req.path)) return next()
  return call.body(Buffer.from(photo, 'base64'), 200, { 'Content-Type': 'image/jpeg', 'Cache-Control': 'max-age=3600' })
})

storage.route('/quillor-travel/miniprogram/posters', posters)

const files: Record<string, object | undefined> = { ...eventDictionaries, ...provinceFiles }

/** Sizes ride along as "image/resize,m_fill,w_200,h_150". */
const sizeIn = (process = '', side: 'w' | 'h') => Number(new RegExp(`[,/]${side}_(\\d+)`).exec(process)?.[1]) || undefined

storage.get('*', (call, next) => {
  // The keys of files have neither the mount prefix nor percent signs, so both must go before the
  // lookup.
  const path = decodeURIComponent(call.req.path.replace('/-/storage', ''))
  const json = files[path]
  if (json) return call.json(json)
  if (!isPicture(path)) return next()
  const process = call.req.query('x-image-process')
  const [width, height] = [sizeIn(process, 'w'), sizeIn(process, 'h')]
  // Both sides are needed; with one missing or 0, picture falls back to its own size.
  const drawing = width && height ? picture(path, width, height) : picture(path)
  return call.body(drawing, 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' })
})
