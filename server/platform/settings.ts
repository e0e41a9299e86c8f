/*
 * The signed-in person's account is read, changed and deleted here. The handlers work directly on
 * `call.var.person`, so what one call writes is what `/userSetting/getUserInfo` shows next, and
 * each checks its input before it writes. Changing the mobile number takes two calls in order:
 * `/userSetting/checkMobileCode` gives out a token, and `/userSetting/bindMobile` wants it back as
 * `rst`.
 */
import { fail, ok } from '../lib/answers'
import { encrypted } from '../lib/encrypted'
import { bodyOf, needs, service, storageAddress, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { issueToken, readToken } from '../lib/tokens'
import { findPerson, removePerson, type Person } from '../people'
import { keepUpload } from '../uploads'
import { checkCode, sendCode } from '../sms'

export const settings = service()

/** The record that the app keeps of its user. */
function userInfo(call: Call, { avatar, ...person }: Person) {
  // Taking the person apart makes a copy, so the deletions below leave the kept record whole. An
  // avatar that starts with "/" is a path in the storage and gets its address; a complete address
  // passes unchanged.
  const info: Partial<Person> = { ...person, avatar: avatar.startsWith('/') ? storageAddress(call, avatar) : avatar }
  delete info.password
  delete info.trouble
  // The number goes out as a number, "13800000001" as 13800000001. An empty or missing one is
  // passed on as it is, since converting it would give 0 or NaN.
  return { ...info, mobile: info.mobile && Number(info.mobile) }
}

settings.get('/userSetting/getUserInfo', signedIn, (call) => ok(call, userInfo(call, call.var.person)))

settings.get('/userSetting/sms/sendMobileCode', signedIn, needs('mobile'), (call) => {
  sendCode(call.var.world, call.req.query('mobile') ?? '')
  return ok(call)
})

/** First the old number proves itself; the new one is bound with what that gives. */
settings.post('/userSetting/checkMobileCode', signedIn, needs('mobile', 'code'), async (call) => {
  const { code } = await bodyOf<{ code: string }>(call)
  checkCode(code)
  return ok(call, issueToken(call.var.world, 'signIn', call.var.person.userId))
})

settings.post('/userSetting/bindMobile', signedIn, needs('mobile', 'code', 'rst'), async (call) => {
  const { mobile = '', code, rst } = await bodyOf<{ mobile: string; code: string; rst: string }>(call)
  checkCode(code)
  const { person, world } = call.var
  // Somebody without a number has no old one to prove and skips this test. For others the token
  // must belong to the same user; an unreadable one gives undefined, which equals no user id.
  if (person.mobile && readToken(world, 'signIn', rst)?.userId !== person.userId) return fail(call, '请先验证原手机号')
  // Unlike in `/userSetting/editUserInfo`, a hit on the person himself is refused too.
  if (findPerson(world, mobile)) return fail(call, '该手机号已绑定其他账号')
  person.mobile = mobile
  return ok(call)
})

settings.post('/userSetting/checkUserStatus', signedIn, (call) =>
  call.var.person.trouble === 'openOrders' ? fail(call, '您有未完成的订单，暂时无法注销') : ok(call),
)

settings.post('/userSetting/deleteAppUserAccount', signedIn, (call) => {
  // Asked again here, because a client can delete without calling `/userSetting/checkUserStatus`
  // first.
  if (call.var.person.trouble === 'openOrders') return fail(call, '您有未完成的订单，暂时无法注销')
  removePerson(call.var.world, call.var.person)
  return ok(call)
})

settings.post('/userSetting/editUserInfo', signedIn, encrypted, async (call) => {
  const { userName = '' } = await bodyOf<{ userName: string }>(call)
  const holder = findPerson(call.var.world, userName)
  // Saving one's own present name again is allowed, so the holder is compared with the person by
  // identity.
  if (holder && holder !== call.var.person) return fail(call, '用户名已被使用')
  call.var.person.identifier = userName
  return call.json({ code: 200, msg: '修改成功', data: null })
})

/** What a nickname must not hold, and what becomes of it. */
const refusedWords = { 广告: 'block', 客服: 'review', 故障: 'termination' }

settings.put('/userSetting/updateNickName', signedIn, (call) => {
  const nickName = call.req.query('nickName') ?? ''
  // Two to twelve characters: Chinese characters, Latin letters, digits or underscores.
  if (!/^[\u4e00-\u9fa5\w]{2,12}$/.test(nickName)) return fail(call, '昵称格式错误')
  const refused = Object.entries(refusedWords).find(([word]) => nickName.includes(word))
  // A refused word is still a successful call: the client reads `auditstatus`, and the old
  // nickname stays. The first entry that matches decides, so a name with both 广告 and 客服 gets
  // "block".
  if (refused) return ok(call, { auditstatus: refused[1] })
  call.var.person.nickName = nickName
  return ok(call, { auditstatus: 'pass' })
})

settings.put('/userSetting/updateSex', signedIn, (call) => {
  // A missing value becomes NaN and is refused, while an empty one counts as 0.
  const sex = Number(call.req.query('sex'))
  if (![0, 1, 2].includes(sex)) return fail(call, '性别参数错误')
  call.var.person.sex = sex
  return ok(call)
})

settings.put('/userSetting/updateBirthday', signedIn, (call) => {
  const birthday = call.req.query('birthday') ?? ''
  if (!/^\d{4}-\d{2}-\d{2}$/.test(birthday)) return fail(call, '生日格式错误')
  // The date is kept with a time of midnight, so 1990-05-01 is stored as "1990-05-01 00:00:00".
  call.var.person.birthday = `${birthday} 00:00:00`
  return ok(call)
})

settings.post('/userSetting/updateAvatarByFile', signedIn, async (call) => {
  const { url, name } = await keepUpload(call)
  // The upload's name decides the outcome: with "block" in it the old avatar stays and the answer
  // has an empty address. The upload has already been kept by then, as its name is known only
  // afterwards.
  if (name.includes('block')) return ok(call, { auditstatus: 'block', url: '' })
  call.var.person.avatar = url
  return ok(call, { auditstatus: 'pass', url })
})
