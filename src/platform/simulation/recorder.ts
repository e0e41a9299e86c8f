import { recorderRefused, recordInBrowser, type PhoneRecorder, type Recording } from '../device/recorder'
import { isAllowed, isDecided, requestDevice } from './permissions'
import { ask } from './sheets'

/** Records with the computer's microphone. Where there is none, the person types what was said. */
export const recorder = (platform: string): PhoneRecorder => ({
  async startRecording(settings, onPause) {
    // As with the position: iOS asks here, elsewhere the app has asked before.
    if (platform === 'ios' && !isDecided('microphone')) await requestDevice('microphone')
    if (!isAllowed('microphone')) throw new Error(recorderRefused)
    return recordInBrowser(settings, onPause).catch(typedRecording)
  },
})

function typedRecording(): Recording {
  let stop = () => {}
  const stopped = new Promise<void>((resolve) => (stop = resolve))
  return {
    sound: stopped
      .then(() => ask({ title: '这台电脑没有麦克风', field: '刚才说了什么？', buttons: ['说完了'] }))
      .then((text) => btoa(encodeURIComponent(text))),
    stop,
    cancel: () => {},
    resume: () => {},
  }
}
