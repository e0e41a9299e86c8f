import { Refusal } from './lib/answers'
import type { World } from './lib/world'
import { findPerson } from './people'

/** Right for every number. */
export const smsCode = '123456'

const expiredCode = '000000'

const hadTooMany = (world: World, mobile: string) => findPerson(world, mobile)?.trouble === 'tooManyCodes'

export function sendCode(world: World, mobile: string): void {
  if (!/^1[3-9]\d{9}$/.test(mobile)) throw new Refusal('手机号格式错误')
  if (hadTooMany(world, mobile)) throw new Refusal('验证码发送过于频繁，请稍后再试')
  console.info(`SMS to ${mobile}: 您的验证码为 ${smsCode}，5分钟内有效。`)
}

/** For services that don't refuse, but tell in their data whether a code is on its way. */
export function wasSent(world: World, mobile: string): boolean {
  if (hadTooMany(world, mobile)) return false
  sendCode(world, mobile)
  return true
}

export function checkCode(code: string | undefined): void {
  if (code === expiredCode) throw new Refusal('验证码已过期，请重新获取')
  if (code !== smsCode) throw new Refusal('验证码错误，请重新输入')
}
