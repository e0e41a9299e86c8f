/*
 * Draws a text as a QR code and packs it by hand into a greyscale PNG.
 */
import { crc32, deflateSync } from 'node:zlib'
import { encode } from 'uqr'

const scale = 8
const border = 4

/** A PNG as Base64, the form in which ticket systems send their codes. */
export function qrPicture(text: string): string {
  const { size, data } = encode(text, { ecc: 'M', border })
  const side = size * scale
  const line = (y: number) => Array.from({ length: side }, (_, x) => (data[Math.floor(y / scale)]?.[Math.floor(x / scale)] ? 0 : 255))
  // Each row begins with a filter byte, 0 for unfiltered, before its pixels.
  const pixels = Buffer.from(Array.from({ length: side }, (_, y) => [0, ...line(y)]).flat())
  const header = Buffer.alloc(13)
  header.writeUInt32BE(side, 0)
  header.writeUInt32BE(side, 4)
  // 8 bits a pixel; the zeros left after it mean greyscale, without interlacing.
  header.writeUInt8(8, 8)
  const chunks = [chunk('IHDR', header), chunk('IDAT', deflateSync(pixels)), chunk('IEND', Buffer.alloc(0))]
  return Buffer.concat([Buffer.from('89504e470d0a1a0a', 'hex'), ...chunks]).toString('base64')
}

function chunk(name: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(name), data])
  const length = Buffer.alloc(4)
  length.writeUInt32BE(data.length)
  const check = Buffer.alloc(4)
  // The checksum covers name and data, the length only the data.
  check.writeUInt32BE(crc32(body))
  return Buffer.concat([length, body, check])
}
