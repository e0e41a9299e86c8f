import { seededRandom } from '../pictures/random'

const rate = 8000
const noteLength = 0.4
const scale = [262, 294, 330, 392, 440, 523, 587, 659]

/** A melody of some seconds in place of a recording, the same each time: a WAV file with 8 bits a sample. */
export function melody(path: string): Buffer {
  const random = seededRandom(path)
  const notes = Array.from({ length: Math.round(random.between(18, 30)) }, () => random.pick(scale))
  const samples = notes.flatMap((pitch) =>
    Array.from({ length: rate * noteLength }, (_, at) => {
      const time = at / rate
      return 128 + 50 * Math.sin(2 * Math.PI * pitch * time) * Math.exp(-5 * time)
    }),
  )
  const header = Buffer.alloc(44)
  header.write('RIFF', 0)
  header.writeUInt32LE(36 + samples.length, 4)
  header.write('WAVEfmt ', 8)
  header.writeUInt32LE(16, 16)
  header.writeUInt16LE(1, 20) // plain samples
  header.writeUInt16LE(1, 22) // one channel
  header.writeUInt32LE(rate, 24)
  header.writeUInt32LE(rate, 28)
  header.writeUInt16LE(1, 32)
  header.writeUInt16LE(8, 34)
  header.write('data', 36)
  header.writeUInt32LE(samples.length, 40)
  return Buffer.concat([header, Buffer.from(samples)])
}
