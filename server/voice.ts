import { sampleCodes } from '../build/settings'
import { requireApp } from './applications'
import { ok, Refusal } from './lib/answers'
import { bodyOf, service } from './lib/service'

/** Speech to text. It understands recordings by their length, and the typed ones of computers without a microphone. */
export const voice = service()

/** Bytes of half a second at the app's bit rate. */
const shortest = 3000
const words = ['黄果树', '温泉', '西江千户苗寨', '酸汤鱼', '酒店', '梵净山']

voice.post('/voice/weChatAnalysis', async (call) => {
  const { appKey, baseCode = '', rate, format = '', sign } = await bodyOf<Record<'appKey' | 'baseCode' | 'format' | 'sign', string> & { rate: number }>(call)
  requireApp(appKey)
  if (sign !== sampleCodes.VOICE_SIGN) throw new Refusal('签名错误')
  if (rate !== 16_000 || !['mp3', 'm4a'].includes(format)) throw new Refusal('不支持的音频格式')
  const sound = Buffer.from(baseCode, 'base64')
  const text = understand(sound)
  return ok(call, { result: text ? [`${text}。`] : [] })
})

function understand(sound: Buffer): string {
  const typed = sound.toString('latin1')
  if (/^[\x20-\x7e]*$/.test(typed)) return decodeURIComponent(typed)
  return sound.length < shortest ? '' : words[Math.floor(sound.length / shortest) % words.length]
}
