import { service } from '../lib/service'
import { writeOffPicture } from '../scenic/appointments'

/** Tour routes; their service also draws the codes that sellers scan. */
export const road = service()

road.get('/fundamental/common/qr/writeOffCode/generate', writeOffPicture)
