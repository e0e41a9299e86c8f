import { createHmac, randomUUID } from 'node:crypto'
import { perWorld, type World } from './world'

const minute = 60_000
const lifetimes = {
  session: 30 * 24 * 60 * minute,
  refresh: 90 * 24 * 60 * minute,
  member: 2 * 60 * minute,
  /** Exchanged once for a session. */
  ticket: 5 * minute,
  /** The `rst` of a sign-in page or of a password recovery. */
  signIn: 60 * minute,
}

export type TokenKind = keyof typeof lifetimes

export interface Claims {
  kind: TokenKind
  id: string
  until: number
  userId: string
  /** The application that the token is for; empty for the app itself. */
  application: string
}

const revoked = perWorld(() => new Set<string>())

const signature = (world: World, text: string) =>
  createHmac('sha256', world.keys.services.privateKey).update(text).digest('base64url')

/** A token that needs no memory, so it outlives a restart; fit for a URL as it is. */
export function issueToken(world: World, kind: TokenKind, userId = '', application = ''): string {
  const claims: Claims = { kind, id: randomUUID(), until: Date.now() + lifetimes[kind], userId, application }
  const text = Buffer.from(JSON.stringify(claims)).toString('base64url')
  return `${text}.${signature(world, text)}`
}

/** The claims of a live token of this kind, else nothing. */
export function readToken(world: World, kind: TokenKind, token: string | undefined): Claims | undefined {
  const [text = '', given = ''] = (token ?? '').split('.')
  if (given !== signature(world, text)) return undefined
  const claims = JSON.parse(Buffer.from(text, 'base64url').toString()) as Claims
  const isLive = claims.kind === kind && claims.until > Date.now() && !revoked(world).has(claims.id)
  return isLive ? claims : undefined
}

export function revokeToken(world: World, claims: Claims): void {
  revoked(world).add(claims.id)
}
