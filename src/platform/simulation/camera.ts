/*
 * Plays the phone's camera with the browser's: photos go through the image chooser, the live front
 * view through the browser's camera or, failing that, a drawn stream.
 */
import { frontViewOfBrowser } from '../device/camera'
import { chooseImages, type PhoneCamera } from '../device/media'
import { requestDevice } from './permissions'

/** The computer's camera. Where there is none, a drawn person stands before it. */
export const camera: PhoneCamera = {
  // Whatever makes the chooser reject is told as a cancel, so this promise does not reject.
  openFrontCamera: () =>
    chooseImages({ count: 1, sourceType: ['camera'], camera: 'front' }).then(
      ([photo]) => ({ status: 'success', fileName: photo?.path }),
      () => ({ status: 'cancel' }),
    ),
  async openFrontView() {
    // A refusal throws before the fallback is in reach: the drawn person replaces a camera that
    // fails, not a missing permission.
    if ((await requestDevice('camera')) !== 'granted') throw new Error('operateCamera:fail auth deny')
    return frontViewOfBrowser().catch(drawnPerson)
  },
  async toJpeg(picture) {
    const { heicTo } = await import('heic-to/csp')
    return heicTo({ blob: picture, type: 'image/jpeg', quality: 0.9 })
  },
}

function drawnPerson(): MediaStream {
  const canvas = Object.assign(document.createElement('canvas'), { width: 1080, height: 1920 })
  const view = canvas.captureStream(5)
  const brush = canvas.getContext('2d')
  const shape = (colour: string, x: number, y: number, width: number, height: number) => {
    if (!brush) return
    brush.fillStyle = colour
    brush.beginPath()
    brush.ellipse(x, y, width, height, 0, 0, 2 * Math.PI)
    brush.fill()
  }
  // Later shapes cover earlier ones, so the background comes first and the face last.
  const draw = () => {
    shape('#b9cfc8', 540, 960, 1600, 1600)
    shape('#4a6fa5', 540, 1760, 460, 520)
    shape('#2f2a28', 540, 820, 290, 340)
    shape('#f0c9a8', 540, 880, 240, 300)
  }
  draw()
  // Redrawing every 200 ms feeds the stream its 5 frames a second; the timer ends itself once the
  // stream's tracks have stopped.
  const timer = setInterval(() => (view.active ? draw() : clearInterval(timer)), 200)
  return view
}
