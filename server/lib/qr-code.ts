import { crc32, deflateSync } from 'node:zlib'

/** One size does for every code here: version 3 with medium correction holds 42 bytes. */
const size = 29
const dataBytes = 44
const correctionBytes = 26
/** Medium correction and the mask below, with their own check bits. */
const formatBits = 0b101010000010010

const powers: number[] = []
for (let value = 1; powers.length < 255; value = value < 128 ? value << 1 : (value << 1) ^ 0x11d) powers.push(value)

const times = (a: number, b: number) => (a && b ? (powers[(powers.indexOf(a) + powers.indexOf(b)) % 255] ?? 0) : 0)

/** The remainder that lets a scanner read a scratched code. */
function correction(data: number[]): number[] {
  let generator = [1]
  for (let at = 0; at < correctionBytes; at += 1) {
    const shifted = [...generator, 0]
    generator = shifted.map((value, place) => value ^ times(generator[place - 1] ?? 0, powers[at] ?? 0))
  }
  const rest = [...data, ...Array.from({ length: correctionBytes }, () => 0)]
  for (let at = 0; at < data.length; at += 1) {
    const factor = rest[at] ?? 0
    generator.forEach((value, place) => (rest[at + place] = (rest[at + place] ?? 0) ^ times(value, factor)))
  }
  return rest.slice(data.length)
}

const bitsOf = (value: number, length: number) => Array.from({ length }, (_, at) => (value >> (length - 1 - at)) & 1)

function codewords(text: string): number[] {
  const bytes = [...Buffer.from(text)]
  if (bytes.length > dataBytes - 2) throw new Error('too long for a QR code')
  const bits = [...bitsOf(0b0100, 4), ...bitsOf(bytes.length, 8), ...bytes.flatMap((byte) => bitsOf(byte, 8)), 0, 0, 0, 0]
  const data = Array.from({ length: bits.length / 8 }, (_, at) => parseInt(bits.slice(at * 8, at * 8 + 8).join(''), 2))
  while (data.length < dataBytes) data.push((dataBytes - data.length) % 2 === (dataBytes - bytes.length) % 2 ? 0xec : 0x11)
  return [...data, ...correction(data)]
}

/** Rows of dark (1) and light (0) modules. */
export function qrModules(text: string): number[][] {
  const grid: (number | undefined)[][] = Array.from({ length: size }, () => Array.from({ length: size }))
  const set = (row: number, column: number, value: number) => {
    const line = grid[row]
    if (line && column >= 0 && column < size) line[column] = value
  }
  const square = (row: number, column: number, reach: number, isDark: (distance: number) => boolean) => {
    for (let y = -reach; y <= reach; y += 1) {
      for (let x = -reach; x <= reach; x += 1) set(row + y, column + x, Number(isDark(Math.max(Math.abs(x), Math.abs(y)))))
    }
  }
  for (let at = 0; at < size; at += 1) {
    set(6, at, (at + 1) % 2)
    set(at, 6, (at + 1) % 2)
  }
  for (const [row, column] of [[3, 3], [3, size - 4], [size - 4, 3]] as const) square(row, column, 4, (far) => far !== 2 && far !== 4)
  square(22, 22, 2, (far) => far !== 1)
  bitsOf(formatBits, 15).forEach((bit, at) => {
    // Once around the first corner, jumping over the timing lines, and once shared by the other two.
    if (at < 8) set(8, at < 6 ? at : at + 1, bit)
    else set(at === 8 ? 7 : 14 - at, 8, bit)
    if (at < 7) set(size - 1 - at, 8, bit)
    else set(8, size - 15 + at, bit)
  })
  set(size - 8, 8, 1)

  const bits = codewords(text).flatMap((word) => bitsOf(word, 8))
  let upwards = true
  for (let right = size - 1; right > 0; right -= right === 8 ? 3 : 2) {
    for (let step = 0; step < size; step += 1) {
      const row = upwards ? size - 1 - step : step
      for (const column of [right, right - 1]) {
        if (grid[row]?.[column] === undefined) set(row, column, (bits.shift() ?? 0) ^ Number((row + column) % 2 === 0))
      }
    }
    upwards = !upwards
  }
  return grid.map((line) => line.map((value) => value ?? 0))
}

const scale = 8
const margin = 4

/** A PNG as Base64, the form in which ticket systems send their codes. */
export function qrPicture(text: string): string {
  const side = (size + 2 * margin) * scale
  const modules = qrModules(text)
  const line = (y: number) =>
    Array.from({ length: side }, (_, x) => {
      const isDark = modules[Math.floor(y / scale) - margin]?.[Math.floor(x / scale) - margin]
      return isDark ? 0 : 255
    })
  const pixels = Buffer.from(Array.from({ length: side }, (_, y) => [0, ...line(y)]).flat())
  const header = Buffer.alloc(13)
  header.writeUInt32BE(side, 0)
  header.writeUInt32BE(side, 4)
  header.writeUInt8(8, 8)
  const chunks = [chunk('IHDR', header), chunk('IDAT', deflateSync(pixels)), chunk('IEND', Buffer.alloc(0))]
  return Buffer.concat([Buffer.from('89504e470d0a1a0a', 'hex'), ...chunks]).toString('base64')
}

function chunk(name: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(name), data])
  const length = Buffer.alloc(4)
  length.writeUInt32BE(data.length)
  const check = Buffer.alloc(4)
  check.writeUInt32BE(crc32(body))
  return Buffer.concat([length, body, check])
}
