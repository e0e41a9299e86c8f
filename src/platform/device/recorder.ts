import { dataAddressOf } from './files'
import { nativePhone } from './phone'

export interface RecorderSettings {
  /** Milliseconds, after which it stops by itself. */
  duration: number
  sampleRate: number
  numberOfChannels: number
  /** Bits a second. */
  encodeBitRate: number
}

export interface Recording {
  /** The whole recording as Base64, once it has stopped. */
  sound: Promise<string>
  stop(): void
  /** Nobody wants the sound any more. */
  cancel(): void
  /** Goes on after the system had taken the microphone. */
  resume(): void
}

export interface PhoneRecorder {
  /** `onPause` is called when the system takes the microphone, for a call for instance. */
  startRecording(settings: RecorderSettings, onPause: () => void): Promise<Recording>
}

/** The two reasons why nothing can be recorded that a user can do something about. */
export const recorderRefused = 'operateRecorder:fail auth deny'
export const recorderMissing = 'operateRecorder:fail not supported'

export const startRecording: PhoneRecorder['startRecording'] = (settings, onPause) =>
  (nativePhone()?.startRecording ?? recordInBrowser)(settings, onPause)

export const recordInBrowser: PhoneRecorder['startRecording'] = async (settings, onPause) => {
  const { duration, sampleRate, numberOfChannels, encodeBitRate } = settings
  const microphone = await openMicrophone({ sampleRate, channelCount: numberOfChannels })
  const recorder = new MediaRecorder(microphone, { audioBitsPerSecond: encodeBitRate })
  const parts: Blob[] = []
  const stop = () => {
    if (recorder.state !== 'inactive') recorder.stop()
  }
  const timer = setTimeout(stop, duration)
  const sound = new Promise<Blob>((resolve, reject) => {
    recorder.ondataavailable = ({ data }) => parts.push(data)
    recorder.onstop = () => resolve(new Blob(parts))
    recorder.onerror = () => reject(new Error('operateRecorder:fail'))
  }).finally(() => {
    clearTimeout(timer)
    for (const track of microphone.getTracks()) track.stop()
  })
  for (const track of microphone.getTracks()) {
    track.onmute = () => {
      if (recorder.state !== 'recording') return
      recorder.pause()
      onPause()
    }
  }
  recorder.start()
  return {
    sound: sound.then(dataAddressOf).then((address) => address.slice(address.indexOf(',') + 1)),
    stop,
    cancel: stop,
    resume: () => recorder.resume(),
  }
}

/** Old browsers have no recorder, and only pages of a safe origin are given the microphone. */
async function openMicrophone(audio: MediaTrackConstraints): Promise<MediaStream> {
  if (!('mediaDevices' in navigator && 'MediaRecorder' in window)) throw new Error(recorderMissing)
  try {
    return await navigator.mediaDevices.getUserMedia({ audio })
  } catch (error) {
    const isRefused = error instanceof DOMException && error.name === 'NotAllowedError'
    throw new Error(isRefused ? recorderRefused : recorderMissing)
  }
}
