import { service } from '../lib/service'
import { stored } from '../lib/stored'
import { picture } from '../pictures'

/** Pictures with words on them, as a designer would hand them to the operators. */
export const posters = service()

/** `picture` is words that choose what is drawn, as in the name of any picture. */
export const poster = (picture: string, title: string, line: string, size = '702x280') =>
  stored(`/posters/${size}/${title}/${line}/${picture}.jpg`)

const escaped = (text: string) => text.replace(/[<>&"]/g, (sign) => `&#${sign.charCodeAt(0)};`)

const words = (text: string, y: number, size: number, weight: number) =>
  `<text x="32" y="${y}" font-size="${size}" font-weight="${weight}">${escaped(text)}</text>`

/** Words stand on the left, and at the foot of upright pictures. */
posters.get('/:size/:title/:line/:picture', (call) => {
  const { size, title, line, picture: name } = call.req.param()
  const [width = 702, height = 280] = size.split('x').map(Number)
  // What fills the screen from side to side has no corners, and its words stand in the sky.
  const isWide = width >= 750
  const isUpright = height >= width && !isWide
  /** Has room for one line. */
  const isLow = height < 100
  const foot = isWide ? height * 0.44 : isUpright ? height - 28 : height / 2 + 48
  const stop = (offset: number, opacity: number) => `<stop offset="${offset}" stop-color="#0b2f2a" stop-opacity="${opacity}"/>`
  const shade = isUpright
    ? `<linearGradient id="shade" x2="0" y2="1">${stop(0.45, 0)}${stop(1, 0.75)}</linearGradient>`
    : `<linearGradient id="shade">${stop(0, 0.4)}${stop(0.75, 0)}</linearGradient>`
  return call.body(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">` +
      `<defs>${shade}<clipPath id="corners"><rect width="${width}" height="${height}" rx="${isWide ? 0 : 24}"/></clipPath></defs>` +
      `<g clip-path="url(#corners)">${picture(`/${name}`, width, height)}<rect width="100%" height="100%" fill="url(#shade)"/></g>` +
      '<g fill="#fff" style="filter:drop-shadow(0 1px 7px #0b2f2ab0)" font-family="PingFang SC,Noto Sans CJK SC,Source Han Sans SC,sans-serif">' +
      `${isLow ? words(title, height / 2 + 11, 32, 600) : words(title, foot - 46, 44, 600) + words(line, foot, 26, 400)}</g></svg>`,
    200,
    { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' },
  )
})
