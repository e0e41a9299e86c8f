/*
 * Leads from the permission through recording and analysis to a text, while `state` tells the view
 * which step is under way. Each run of `start` remembers the value of `attempt`, and `cancel`
 * raises it, so a run that was overtaken notices after its next await and stops without touching
 * the state. A refused permission or a missing recorder ends in `onClose`; other failures of the
 * recording end in `failed`, from where the button starts anew.
 */
import { onScopeDispose, ref } from 'vue'
import { openAppSettings } from '@/platform/device/permissions'
import { isApp } from '@/platform/device/phone'
import { recorderMissing, recorderRefused, startRecording, type Recording } from '@/platform/device/recorder'
import { showModal, showToast } from '@/platform/feedback'
import { dataOrNothing } from '@/core/apis/answers'
import { analyzeVoice } from '@/core/apis/voice'
import { permissionTexts } from '@/core/config/permission-texts'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { askPermission } from '@/core/utils/permission-gate'
import { heardText } from './heard-text'

export type SpeechState = 'opening' | 'listening' | 'paused' | 'analysing' | 'unheard' | 'failed'

const settings = { duration: 60_000, sampleRate: 16_000, numberOfChannels: 1, encodeBitRate: 48_000 }

/** From the microphone to a text. `onHeard` gets the text, `onClose` is called where nothing can be recorded. */
export function useSpeech({ onHeard, onClose }: { onHeard: (text: string) => void; onClose: () => void }) {
  const state = ref<SpeechState>('opening')
  let recording: Recording | undefined
  let attempt = 0

  /** What is under way belongs to nobody any more. */
  function cancel() {
    attempt++
    recording?.cancel()
    recording = undefined
  }
  onScopeDispose(cancel)

  async function start() {
    cancel()
    const mine = attempt
    const isWanted = () => mine === attempt
    state.value = 'opening'
    const isAllowed = await askPermission('microphoneAuthorized')
    if (!isWanted()) return
    if (!isAllowed) return onClose()
    try {
      // A pause reported after the run was cancelled must not change the state of a newer one.
      const started = await startRecording(settings, () => isWanted() && (state.value = 'paused'))
      // While the recorder was still opening, `recording` was undefined and `cancel` couldn't
      // reach this one, so it is ended here.
      if (!isWanted()) return started.cancel()
      recording = started
      state.value = 'listening'
      const sound = await started.sound
      if (!isWanted()) return
      state.value = 'analysing'
      const text = await understand(sound)
      if (!isWanted()) return
      // This state stands after a heard text too, so the next press starts another recording
      // unless `onHeard` changes something.
      state.value = 'unheard'
      if (text) onHeard(text)
    } catch (error) {
      if (isWanted()) fail(error)
    }
  }

  function fail(error: unknown) {
    const reason = error instanceof Error ? error.message : ''
    if (reason === recorderMissing) {
      console.warn('暂不支持语音输入')
      showToast('暂不支持语音输入！')
      return onClose()
    }
    // Not awaited, so `failed` is set while the question about the settings is still open.
    if (reason === recorderRefused) void offerSettings()
    state.value = 'failed'
  }

  /** The one button: each state has its next step. */
  function press() {
    if (state.value === 'listening') recording?.stop()
    else if (state.value === 'paused') {
      recording?.resume()
      state.value = 'listening'
    } else if (state.value === 'unheard' || state.value === 'failed') void start()
  }

  return { state, start, cancel, press }
}

/** Empty when nothing was understood, or nobody answered; the user has been told why. */
async function understand(sound: string): Promise<string> {
  try {
    // A failed analysis becomes an empty text here, which leads `start` to `unheard` and not to
    // `failed`.
    return heardText((await analyzeVoice(sound).then(dataOrNothing))?.result?.[0] ?? '')
  } catch (error) {
    tellMissingAnswer(error)
    return ''
  }
}

async function offerSettings() {
  if (!isApp()) return showToast(permissionTexts.microphoneAuthorized.denied)
  const content = '需要获取录音权限，请点击确定进入设置页面进行授权。'
  if (await showModal({ title: '提示', content, confirmText: '去开启' })) await openAppSettings()
}
