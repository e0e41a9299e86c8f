import { createMiddleware } from 'hono/factory'
import { personById, type Person } from '../people'
import { Refusal } from './answers'
import type { Call, ServiceEnv } from './service'
import { issueToken, readToken, type TokenKind } from './tokens'

const requireToken = (kind: TokenKind) =>
  createMiddleware<ServiceEnv>(async (call, next) => {
    const claims = readToken(call.var.world, kind, call.req.header('Authorization'))
    if (!claims) throw new Refusal('登录已过期，请重新登录', 401, 401)
    call.set('person', personById(call.var.world, claims.userId))
    await next()
  })

/** Lets only signed-in users through; the handler finds them in `call.var.person`. */
export const signedIn = requireToken('session')

/** The same for the member platform, which has tokens of its own. */
export const memberSignedIn = requireToken('member')

/** The caller, or nobody: for calls that guests may make, too. */
export function visitor(call: Call): Person | undefined {
  const claims = readToken(call.var.world, 'session', call.req.header('Authorization'))
  return claims && personById(call.var.world, claims.userId)
}

/** A new session travels in the headers of the answer. */
export function startSession(call: Call, userId: string): void {
  call.header('Authorization', issueToken(call.var.world, 'session', userId))
  call.header('Refresh-Token', issueToken(call.var.world, 'refresh', userId))
}
