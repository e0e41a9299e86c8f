import { drawScene, type Scene } from './frame'
import { furnitureFor } from './furniture'
import { icon } from './icons'
import { namesGlyph, wordsOf } from './icons/names'
import { palettes } from './palette'
import { seededRandom, type Random } from './random'
import { anyLight, landscapes, light, moods, subjects } from './subjects'

/** Pictures of the app lie in this folder of the storage; it says nothing of what they show. */
const root = /^\/quillor-travel(\/miniprogram)?(?=\/)/

const iconic = /\/(tabbar|business)\/|(^|[/_-])(icon|ic|cer|bg)([-_]|[A-Z0-9])|[-_](icon|bg)\.\w+$/

/** Icons and furniture of the app are PNG, GIF or SVG files that say what they are; all else is a photograph. */
const isOwn = (path: string) => iconic.test(path) || (/\.(png|gif|svg)$/.test(path) && !/banner|cover|photo/.test(path) && namesGlyph(path))

const shapes: [RegExp, number][] = [
  [/banner|swiper|横幅/, 300 / 702],
  [/avatar|logo|square|头像/, 1],
  [/poster|portrait|tall|海报/, 4 / 3],
]

function photograph(words: string, random: Random): { scene: Scene; mood: keyof typeof palettes } {
  const scene = random.pick(subjects.find(([known]) => known.test(words))?.[1] ?? landscapes)
  return { scene, mood: random.pick(moods.find(([known]) => known.test(words))?.[1] ?? light.get(scene) ?? anyLight) }
}

/**
 * The SVG that stands for an image path, the same each time. A side that isn't asked for follows from the other
 * and from the natural shape of what is drawn.
 */
export function picture(path: string, width?: number, height?: number): string {
  const name = path.replace(root, '')
  const words = wordsOf(name)
  const random = seededRandom(name)
  const sized = ([w, h]: readonly [number, number]) =>
    [width ?? (height ? (height * w) / h : w), height ?? (width ? (width * h) / w : h)] as const

  const piece = /\.(png|gif|svg)$|qr-code/.test(name) ? furnitureFor(name, words) : undefined
  if (piece) {
    const svg = drawScene(piece.scene, ...sized(piece.size), palettes.noon, random)
    return piece.stretch ? svg.replace('xMidYMid slice', 'none') : svg
  }
  if (isOwn(name)) return icon(name, ...sized([96, 96]))

  const { scene, mood } = photograph(words, random)
  const shape = shapes.find(([known]) => known.test(words))?.[1] ?? 3 / 4
  return drawScene(scene, ...sized([750, 750 * shape]), palettes[mood], random)
}
