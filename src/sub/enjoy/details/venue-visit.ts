import type { PageQuery } from '@/platform/pages'
import { ServerError } from '@/core/apis/answers'
import { queryEnjoyAppointList } from '@/core/apis/enjoy/orders'
import { queryVenueSessions, type VenueAppointment } from '@/core/apis/enjoy/venues'
import type { RequestOptions } from '@/core/apis/request'
import { useUserStore } from '@/core/stores/user'
import { isSameId } from '@/core/utils/ids'
import type { GuestOption } from '@/components/forms/guests/guests'
import type { PurchaserInfo } from '../purchaser'
import { loadVenueDetail, useEnjoyVenueStore, type VenueDetail } from './venue'

/** As the venue's page has left it, else read anew. */
export async function venueOf(id = ''): Promise<VenueDetail> {
  const { detail } = useEnjoyVenueStore()
  return detail && isSameId(detail.scenicId, id) ? detail : loadVenueDetail(id)
}

export type Visit = Awaited<ReturnType<typeof chosenVisit>>

/** The session that was chosen on the venue's page, by the query that it gave; a refusal once there is none. */
export async function chosenVisit({ id, reservationId = '', reservationDate = '', reservationSessionId }: PageQuery) {
  const { session: chosen } = useEnjoyVenueStore()
  const isKept = isSameId(chosen?.reservationSessionId, reservationSessionId) && chosen?.reservationDate === reservationDate
  const phone = useUserStore().userInfo?.mobile ?? ''
  const [venue, sessions] = await Promise.all([
    venueOf(id),
    isKept && chosen ? [chosen] : queryVenueSessions({ phone, reservationId, reservationDate }),
  ])
  const session = sessions.find((one) => isSameId(one.reservationSessionId, reservationSessionId))
  if (!session) throw new ServerError('所选场次已不可预约，请重新选择')
  return { venue, session: { reservationId, ...session, reservationDate } }
}

interface VisitedSession {
  scenicId: string
  reservationDate: string
  beginTime?: string
}

/** The user's visits of a session that are still ahead. */
export async function visitsOf({ scenicId, reservationDate, beginTime }: VisitedSession, options?: RequestOptions) {
  const { list } = await queryEnjoyAppointList({ pageNo: 1, pageSize: 10 }, options)
  return list.filter(
    (one) => one.isAppoToBeUse && isSameId(one.scenicId, scenicId) && one.reservationDate === reservationDate && one.beginTime === beginTime,
  )
}

export const appointmentOf = ({ venue, session }: Visit, purchaser: PurchaserInfo, visitors: readonly GuestOption[]): VenueAppointment => ({
  userId: purchaser.purchaserId,
  name: purchaser.purchaserName,
  phone: purchaser.purchaserPhone,
  certificateType: purchaser.purchaserCardType,
  certificateCode: purchaser.purchaserCardNo,
  carryLst: visitors.map(({ name, cardType, cardId, phone }) => ({
    carryName: name,
    carryCertificateType: cardType,
    carryCertificateCode: cardId,
    phone,
  })),
  scenicId: venue.scenicId,
  scenicName: venue.scenicName,
  reservationDate: session.reservationDate,
  reservationId: session.reservationId,
  reservationSessionId: session.reservationSessionId,
  shopId: venue.subMerchantId,
  shopName: venue.subMerchantName,
})
