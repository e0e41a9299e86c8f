import { drawScene } from './frame'
import { palettes } from './palette'
import { seededRandom } from './random'
import * as water from './scenes/water'
import * as fields from './scenes/fields'
import * as village from './scenes/village'
import * as wonders from './scenes/wonders'

/** The drawing that stands for an image path: always the same one for a path. */
export function picture(path: string, width = 750, height = (width * 3) / 4): string {
  const random = seededRandom(path)
  const all: any = {...water, ...fields, ...village, ...wonders}
  delete all.stiltHouse
  const mood = (palettes as any)[path.split('-')[1]] ?? random.pick(Object.values(palettes))
  return drawScene(all[path.split('-')[0]] ?? random.pick(Object.values(all)), width, height, mood, random)
}
