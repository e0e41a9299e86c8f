import { drawPoster } from '@/platform/device/poster'
import { apiPrefixes } from '@/core/config'

export const posterGround = `${apiPrefixes.obs}/mine/invitation-code/invitation-code-bg.png`

const [width, height] = [702, 886]
const code = { x: 226, y: 385, width: 250, height: 250 }

const percent = (part: number, whole: number) => `${(part / whole) * 100}%`

/** The poster on the screen has the places of the one that is drawn. */
export const posterHeight = percent(height, width)
export const codeStyle = {
  left: percent(code.x, width),
  top: percent(code.y, height),
  width: percent(code.width, width),
  height: percent(code.height, height),
}

/** The path of the finished picture. */
export const drawInvitation = (codeUrl: string): Promise<string> =>
  drawPoster({
    name: '邀请码',
    width,
    height,
    scale: 3,
    pictures: [
      { src: posterGround, x: 0, y: 0, width, height },
      { src: codeUrl, ...code },
    ],
  }).then(({ path }) => path)
