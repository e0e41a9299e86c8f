import { HttpFailure, type HttpAnswer } from '@/platform/http'
import { appConfig } from '@/core/config'
import { decryptResponse } from '@/core/service/request/decrypt'
import { passOnMessage, showServerMessage } from '@/core/service/server-message'
import { beginSession, currentSession, keepTokens, sessionToken } from '@/core/session-token'
import { setStorage, StorageKey } from '@/core/storage'
import { withoutQuery } from '@/core/utils/log-url'
import { readAnswer, refusedToken, type Answer } from './answers'
import { doubtSession, refuseSession } from './session-refused'

export interface HandlingOptions {
  decrypt?: boolean
  privateKey?: string
  toast?: boolean
  isMember?: boolean
  /** The token that the request was sent with. */
  sentToken?: string
  /** The session that asked. */
  session?: number
  /** The answer is a sign-in. */
  startsSession?: boolean
  /** A 401 says nothing about the session (the calls that end it). */
  endsSession?: boolean
}

const silentCodes: unknown[] = [200, 204]

/** Keeps the tokens current, ends a refused session, decrypts, shows the server's message. */
export async function handleResponse(answer: HttpAnswer, url: string, options: HandlingOptions = {}): Promise<object> {
  const { decrypt, privateKey, sentToken, session, endsSession, isMember } = options
  const isOver = Boolean(session) && session !== currentSession()
  // If another user has signed in meanwhile, the answer isn't for him.
  if (isOver && currentSession()) throw new HttpFailure('request:fail session is over')
  // A user who has signed out knows that his session has ended.
  const toast = !isOver && options.toast !== false
  captureTokens(answer.headers, options)

  let signInShown: Promise<void> | undefined
  if (answer.statusCode === 401 && sentToken && !endsSession && sessionToken() === sentToken) {
    console.warn(`401 login timeout url:${withoutQuery(url)}`)
    // A page comes from a gateway or a network on the way: it can't speak for the service.
    if (answer.data && typeof answer.data !== 'object') doubtSession(sentToken)
    else signInShown = refuseSession(sentToken)
  }

  const sent = readAnswer(answer.data)
  const result: Answer<unknown> = decrypt ? readAnswer(await decryptResponse(sent, url, privateKey ?? appConfig.privateKey)) : sent
  const { code, msg, errorCode, message } = result
  // A member token that has run out is renewed without a word.
  const isSilent = silentCodes.includes(code) || (isMember && code === refusedToken)
  if (toast && msg && !isSilent) {
    if (signInShown) void signInShown.then(() => showServerMessage(String(msg)))
    else passOnMessage(String(msg))
  }
  if (toast && errorCode && errorCode !== '00000') passOnMessage(String(message || ''))
  return result
}

function captureTokens(headers: Headers, { isMember, session, startsSession }: HandlingOptions) {
  const token = headers.get('Authorization')
  if (!token) return
  const refreshToken = headers.get('Refresh-Token') ?? undefined
  if (startsSession) return beginSession(token, refreshToken)
  // Only the session that asked is renewed: one that has ended stays so.
  if (session === undefined || session !== currentSession()) return
  if (isMember) return void setStorage(StorageKey.memberToken, token)
  keepTokens(token, refreshToken)
}
