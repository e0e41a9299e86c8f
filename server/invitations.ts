/*
 * Gives users an invitation code and a picture of it, and lists who joined with it. The picture
 * holds a short link that `invitationLinks` redirects into the app with the code as `scene`;
 * `countInvitation` files a new person under the code. Codes and lists meet in `invited`, one map
 * per world.
 */
import { ok } from './lib/answers'
import { dateTime, dayFromToday } from './lib/dates'
import { qrPicture } from './lib/qr-code'
import { addressOf, bodyOf, needs, service, type Call } from './lib/service'
import { signedIn } from './lib/session'
import { withAddresses, stored } from './lib/stored'
import { perWorld, type World } from './lib/world'
import type { Person } from './people'
import { uploads } from './uploads'

/** Users bring others along: a code for each, and who came with it. */
export const invitations = service()

interface Invited {
  avatar: string
  mobile: string
  createTime: string
}

/** The code says whose it is. */
const codeOf = ({ userId }: Person) => `u${Number(userId).toString(36)}`

/**
 * Needs eight or more characters after the u: the id 2013800000001 has exactly eight in base 36,
 * while one below 36^7, 78364164096, would be too short.
 */
export const inviteScene = (key = '') => (/^u[\da-z]{8,}$/.test(key) ? { inviteCode: key } : undefined)

/**
 * 13985010000 becomes 139****0000.
 */
const masked = (mobile: string) => `${mobile.slice(0, 3)}****${mobile.slice(-4)}`

/** A member has brought friends along for months, most of them lately. */
const friends = (): Invited[] =>
  [1, 1, 1, 2, 2, 3, 3, 4, 5, 6, 7, 8, 33, 40, 41, 70, 71, 130].map((days, at) => ({
    avatar: stored(`/avatar/${at + 1}.jpg`),
    mobile: masked(String(13_985_010_000 + at * 7331)),
    createTime: `${dayFromToday(-days)} 0${9 - Math.floor(at / 2)}:${50 - at}:12`,
  }))

const member = codeOf({ userId: '2013800000001' } as Person)
const invited = perWorld(() => new Map<string, Invited[]>([[member, friends()]]))

/** For the sign-in that opens an account. */
export function countInvitation(world: World, code: string | undefined, { mobile, avatar }: Person): void {
  // `inviteScene` already turns down an empty code; the second test tells the type checker so.
  if (!inviteScene(code) || !code) return
  const mine = invited(world).get(code) ?? []
  // The newest goes first. Nothing here looks for the same person twice, so this may run only once
  // per account.
  invited(world).set(code, [{ avatar: `storage:/${avatar}`, mobile: masked(mobile), createTime: dateTime() }, ...mine])
}

/** What a phone reads from the code; long addresses don't fit in it. */
export const invitationLinks = service()
invitationLinks.get('/:code', (call) => call.redirect(`/#/pages/index/index?scene=${call.req.param('code')}`))

function drawCode(call: Call, code: string): string {
  // One name per code, so drawing again replaces the picture instead of adding another.
  const path = `/uploads/invitation-${code}.png`
  const picture = Buffer.from(qrPicture(addressOf(call, `/-/i/${code}`)), 'base64')
  uploads(call.var.world).set(path, new File([picture], 'code.png', { type: 'image/png' }))
  return path.slice(1)
}

invitations.get('/queryUserCodeInfo', signedIn, needs('codeType'), (call) => {
  const sceneKey = codeOf(call.var.person)
  return ok(call, {
    sceneKey,
    qrCodeUrl: call.var.person.isDriver ? '' : drawCode(call, sceneKey),
    description:
      '1. 好友扫描二维码打开 Varnelo，用手机号完成首次注册，即为邀请成功。\n2. 每位新用户只计入第一位邀请人。\n3. 邀请记录按注册时间计入当月。',
  })
})

invitations.post('/invitesList', signedIn, async (call) => {
  const { pageNum = 1, pageSize = 10, startTime = '', endTime = '9' } = await bodyOf<Record<'pageNum' | 'pageSize', number> & Record<'startTime' | 'endTime', string>>(call)
  // Times compare as text. The end is left out, so a bare day as `endTime` excludes that whole
  // day; the default 9 comes after any year that starts with 2.
  const all = (invited(call.var.world).get(codeOf(call.var.person)) ?? []).filter(
    ({ createTime }) => createTime >= startTime && createTime < endTime,
  )
  return ok(call, withAddresses(call, { total: all.length, list: all.slice((pageNum - 1) * pageSize, pageNum * pageSize) }))
})
