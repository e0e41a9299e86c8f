import { ok } from '../lib/answers'
import { service } from '../lib/service'
import { signedIn } from '../lib/session'

/** Who the user has proved to be, and what that entitles him to. */
export const identity = service()

identity.get('/identity/auth/get', signedIn, (call) => {
  const { identityAuthVO, mobile, createTime } = call.var.person
  return ok(call, identityAuthVO.serialNo ? { ...identityAuthVO, mobile, authDate: Date.parse(createTime.replace(' ', 'T')) } : {})
})

/** 1 for a driver, 2 for a passenger. */
identity.get('/driver/queryUserType', signedIn, (call) => ok(call, { userType: call.var.person.isDriver ? 1 : 2 }))
