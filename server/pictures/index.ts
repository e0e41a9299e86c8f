import { drawScene } from './frame'
import { palettes } from './palette'
import { seededRandom } from './random'
import { curtainFall, lake, river, tallFall } from './scenes/water'

/** The drawing that stands for an image path: always the same one for a path. */
export function picture(path: string, width = 750, height = (width * 3) / 4): string {
  const random = seededRandom(path)
  const mood = random.pick(Object.values(palettes))
  return drawScene(random.pick([lake, river, curtainFall, tallFall]), width, height, mood, random)
}
