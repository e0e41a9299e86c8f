import { fail, ok } from './lib/answers'
import { encrypted } from './lib/encrypted'
import { bodyOf, service } from './lib/service'
import { signedIn } from './lib/session'
import { perWorld } from './lib/world'
import { keepReviewed } from './uploads'

interface Licence {
  plateNumber: string
  vehicleType: string
  owner: string
}

const licences = perWorld(() => new Map<string, Licence>())

/** Vehicle licences of users. */
export const vehicles = service()

vehicles.use(signedIn)

vehicles.get('/queryUserVehicle', (call) => ok(call, licences(call.var.world).get(call.var.person.userId)))

vehicles.post('/uploadImage', async (call) => call.json({ code: 200, msg: 'success', url: await keepReviewed(call) }))

/** Every photo shows the same car, on the name of whoever sent it. */
vehicles.get('/vehicleLicenseImage', (call) =>
  call.req.query('imgUrl')
    ? ok(call, { plateNumber: '贵A·8G521', vehicleType: '小型轿车', owner: call.var.person.realName })
    : fail(call, '请上传行驶证照片'),
)

vehicles.post('/saveVehicleLicenseEncrypted', encrypted, async (call) => {
  const { frontImg, vehicleFront } = await bodyOf<{ frontImg: string; vehicleFront: Licence }>(call)
  if (!frontImg || !vehicleFront?.plateNumber) return fail(call, '未识别到车牌号，请重新上传')
  licences(call.var.world).set(call.var.person.userId, vehicleFront)
  return ok(call, vehicleFront)
})
