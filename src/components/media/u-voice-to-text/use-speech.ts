/*
 * Takes the user from the permission question through a recording to a text to search by. `start`
 * runs that whole path in one async function and writes each step to `state`, while `press` makes
 * the one button stop, resume or start anew. `attempt` ties them together: `cancel` raises it, and
 * whatever was awaited under an older number is dropped.
 */
import { onScopeDispose, ref } from 'vue'
import { openAppSettings } from '@/platform/device/permissions'
import { isApp } from '@/platform/device/phone'
import { recorderMissing, recorderRefused, startRecording, type Recording } from '@/platform/device/recorder'
import { showModal, showToast } from '@/platform/feedback'
import { dataOrNothing, isSuccess } from '@/core/apis/answers'
import { analyzeVoice } from '@/core/apis/voice'
import { permissionTexts } from '@/core/config/permission-texts'
import { askPermission } from '@/core/utils/permission-gate'
import { heardText } from './heard-text'

export type SpeechState = 'opening' | 'listening' | 'paused' | 'analysing' | 'unheard' | 'unanswered' | 'failed'

const settings = { duration: 60_000, sampleRate: 16_000, numberOfChannels: 1, encodeBitRate: 48_000 }

/** From the microphone to a text. `onHeard` gets the text, `onClose` is called where nothing can be recorded. */
export function useSpeech({ onHeard, onClose }: { onHeard: (text: string) => void; onClose: () => void }) {
  const state = ref<SpeechState>('opening')
  /** The user is asked before anything covers the page. */
  const isAllowed = ref(false)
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
    // Read after `cancel`, which has just raised the number; read before it, this run would count
    // as outdated at once.
    const mine = attempt
    const isWanted = () => mine === attempt
    state.value = 'opening'
    const answer = await askPermission('microphoneAuthorized')
    if (!isWanted()) return
    isAllowed.value = answer
    if (!answer) return onClose()
    try {
      const started = await startRecording(settings, () => isWanted() && (state.value = 'paused'))
      // A `cancel` during the wait could not reach this recording, as `recording` was not set yet,
      // so it is ended here.
      if (!isWanted()) return started.cancel()
      recording = started
      state.value = 'listening'
      const sound = await started.sound
      if (!isWanted()) return
      state.value = 'analysing'
      // A failed call becomes undefined and ends as 'unanswered' below; without the catch it would
      // go to `fail` as a recorder's error does.
      const heard = await analyzeVoice(sound).catch(() => undefined)
      if (!isWanted()) return
      const text = heardText((heard && dataOrNothing(heard)?.result?.[0]) ?? '')
      if (text) return onHeard(text)
      // Reached when the text is empty, as "。" alone becomes: 'unheard' if the service answered
      // with success, otherwise 'unanswered'.
      state.value = heard && isSuccess(heard) ? 'unheard' : 'unanswered'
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
    if (reason === recorderRefused) void offerSettings()
    state.value = 'failed'
  }

  /** The one button: each state has its next step. */
  function press() {
    // The state stays as it is here; `start` still waits for the sound and moves on to
    // 'analysing'.
    if (state.value === 'listening') recording?.stop()
    else if (state.value === 'paused') {
      recording?.resume()
      state.value = 'listening'
    } else if (state.value !== 'opening' && state.value !== 'analysing') void start()
  }

  return { state, isAllowed, start, cancel, press }
}

async function offerSettings() {
  if (!isApp()) return showToast(permissionTexts.microphoneAuthorized.denied)
  const content = '需要获取录音权限，请点击确定进入设置页面进行授权。'
  if (await showModal({ title: '提示', content, confirmText: '去开启' })) await openAppSettings()
}
