import { isApp } from '@/platform/device/phone'
import { apiPrefixes, appConfig } from '@/core/config'
import { apiRequest, type CodeEnvelope } from './request'

/** Speech to text; the recording comes as Base64. */
export const analyzeVoice = (baseCode: string) =>
  apiRequest<CodeEnvelope<{ result?: string[] }>>({
    url: `${apiPrefixes.voiceServer}/voice/weChatAnalysis`,
    method: 'POST',
    // A minute of speech takes its time on a weak line.
    timeout: 30_000,
    // The sheet that listens shows a failure itself.
    toast: false,
    data: { appKey: appConfig.viz, baseCode, rate: 16_000, format: isApp() ? 'mp3' : 'm4a', sign: appConfig.voiceSign },
  })
