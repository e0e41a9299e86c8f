import { showToast } from '@/platform/feedback'
import { apiPrefixes } from '@/core/config'
import { dataOrNone, dataOrNothing, isSuccess, type Answer } from './answers'
import { apiRequest, type ApiRequest, type CodeEnvelope } from './request'

/** The user's vehicle licence, which counts as a ticket stub. Its photo goes up by `platformUpload` to `vehicleImagePath`. */
const path = '/certificate/vehicle'
export const vehicleImagePath = `${path}/uploadImage`

const call = <T>(name: string, options: Omit<ApiRequest, 'url'> = {}): Promise<Answer<T>> =>
  apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}${path}/${name}`, ...options })

/** What is read from the photo. */
export interface VehicleFront {
  plateNumber?: string
  vehicleType?: string
  [field: string]: unknown
}

export interface VehicleLicence {
  frontImg: string
  vehicleFront: VehicleFront
}

/** Nothing when none is on file; the service sends an empty record then. */
export const queryUserVehicle = async () => {
  const licence = dataOrNone(await call<VehicleFront>('queryUserVehicle'))
  return licence?.plateNumber ? licence : undefined
}

export const recognizeVehicleLicenseImage = (imgUrl: string, type = 0) =>
  call<VehicleFront>('vehicleLicenseImage', { data: { imgUrl, type } }).then(dataOrNothing)

/** False after a refusal, which the user has been told. */
export async function saveVehicleLicense(licence: VehicleLicence): Promise<unknown> {
  const answer = await call('saveVehicleLicenseEncrypted', { method: 'POST', data: licence, encrypt: true, decrypt: true, toast: false })
  if (isSuccess(answer)) return answer.data
  showToast(answer.msg || '请求失败')
  return false
}
