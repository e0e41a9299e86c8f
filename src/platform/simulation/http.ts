import type { PhoneHttp, PhoneRequest } from '../device/phone-http'
import { browserHttp } from '../http'

const signed = <T extends Pick<PhoneRequest, 'headers'>>(call: T): T => ({ ...call, headers: { ...call.headers, 'X-Requested-With': 'com.pexunra.varnelo' } })

/** The phone's own client; its calls bear the name of the app. */
export const http: PhoneHttp = {
  sendRequest: (request) => browserHttp.sendRequest(signed(request)),
  uploadFile: (upload) => browserHttp.uploadFile(signed(upload)),
}
