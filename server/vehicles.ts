/*
 * Keeps one licence for each user of a world, in memory, and plays the part of a reader of licence
 * photos. An upload stores the file's name under its address; reading looks that name up and lets
 * words in it choose the answer. Saving is a separate step, and only that makes hasVehicle true.
 */
import { fail, ok } from './lib/answers'
import { encrypted } from './lib/encrypted'
import { bodyOf, service } from './lib/service'
import { signedIn } from './lib/session'
import { perWorld, type World } from './lib/world'
import { keepUpload } from './uploads'

interface Licence {
  plateNumber: string
  vehicleType: string
  owner: string
}

const licences = perWorld(() => new Map<string, Licence>())

export const hasVehicle = (world: World, userId: string) => licences(world).has(userId)

/** What photos show, by their address; the name of the file says it. */
const photos = perWorld(() => new Map<string, string>())
const otherCars = { bus: { plateNumber: '贵A·3J207', vehicleType: '中型普通客车' }, blur: {} }

/** Vehicle licences of users. */
export const vehicles = service()

// Stands before the routes, as handlers run in the order they are registered and those below read
// call.var.person.
vehicles.use(signedIn)

vehicles.get('/queryUserVehicle', (call) => ok(call, licences(call.var.world).get(call.var.person.userId) ?? {}))

vehicles.post('/uploadImage', async (call) => {
  const { url, name } = await keepUpload(call)
  if (name.includes('block')) return fail(call, '内容审核不通过，请更换后重试')
  photos(call.var.world).set(url, name)
  return ok(call, { url, key: new URL(url).pathname })
})

vehicles.get('/vehicleLicenseImage', (call) => {
  const name = photos(call.var.world).get(call.req.query('imgUrl') ?? '')
  if (name === undefined) return fail(call, '请上传行驶证照片')
  // The first word found wins, so 'bus-blur.jpg' reads as the bus. For 'blur' the answer is an
  // empty object, which ?? lets through: no plate is recognised, and saving it is refused.
  const [, other] = Object.entries(otherCars).find(([word]) => name.includes(word)) ?? []
  return ok(call, other ?? { plateNumber: '贵A·8G521', vehicleType: '小型轿车', owner: call.var.person.realName })
})

vehicles.post('/saveVehicleLicenseEncrypted', encrypted, async (call) => {
  const { frontImg, vehicleFront } = await bodyOf<{ frontImg: string; vehicleFront: Licence }>(call)
  if (!frontImg || !vehicleFront?.plateNumber) return fail(call, '未识别到车牌号，请重新上传')
  licences(call.var.world).set(call.var.person.userId, vehicleFront)
  return ok(call, vehicleFront)
})
