import { sampleCodes } from '../../build/settings'
import { fail, ok } from '../lib/answers'
import { service } from '../lib/service'
import { issueToken, readToken, revokeToken } from '../lib/tokens'

/** The member platform; its calls need `memberSignedIn`. */
export const member = service()

member.get('/sso/ticket', (call) => {
  const { world } = call.var
  const claims = readToken(world, 'ticket', call.req.query('ticket'))
  if (claims?.application !== sampleCodes.MEMBER_KEY) return fail(call, '会员登录凭证已失效')
  revokeToken(world, claims)
  call.header('Authorization', issueToken(world, 'member', claims.userId))
  return ok(call)
})
