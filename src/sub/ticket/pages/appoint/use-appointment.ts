/*
 * Fills in and sends the reservation of one time slot, which the page's query names by day and
 * session. The session is read at once and supplies the spot's ids and the start time, so
 * appointment() is complete only after that. Submitting checks the form, sends it through
 * useOrderSubmission and then leaves the page. The find callback recognises a reservation that
 * already exists for the same slot and people.
 */
import { reactive } from 'vue'
import { showToast } from '@/platform/feedback'
import { navigateBack, quietly, usePage, usePagePause } from '@/platform/pages'
import { dataOrReject } from '@/core/apis/answers'
import { quiet } from '@/core/apis/calls'
import {
  queryReservationSessionForId,
  queryScenicAppointList,
  queryScenicAppointmentDetail,
  submitScenicAppointment,
  type ScenicAppointmentForm,
} from '@/core/apis/ticket/reservations'
import { companionSource } from '@/components/forms/guests/guest-source'
import { useGuestChoice } from '@/components/forms/guests/use-guest-choice'
import { useDraft } from '@/core/composables/use-draft'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useLatest } from '@/core/composables/use-latest'
import { ParkEntryStatus } from '@/core/enums/order-status'
import { unknownAppointment, useOrderSubmission } from '@/core/orders/use-order-submission'
import { isSameId } from '@/core/utils/ids'
import { isForPeople, peopleKey } from '@/core/utils/people'
import { documentTypes, faultOf } from './visitor-form'

/** Everybody who comes. */
const visitorsOf = ({ name, certificateCode: cardId, carryFlag, carryLst }: ScenicAppointmentForm) => [{ name, cardId }, ...(carryFlag ? carryLst : [])]

/**
 * States in which an earlier reservation still holds. The type admits undefined so that includes()
 * takes a record without a status.
 */
const open: (number | undefined)[] = [ParkEntryStatus.notStarted, ParkEntryStatus.waitToPark]

/** Reserves free entry for the time slot that the page is about. */
export function useAppointment() {
  const { reservationDate = '', reservationSessionId = '' } = usePage().query

  // All fields but hasCompanions are spread into the request, so their names have to match the
  // service's.
  const form = reactive({ name: '', phone: '', certificateType: documentTypes[0] ?? '', certificateCode: '', hasCompanions: false })
  const draft = useDraft(form)
  const companions = useGuestChoice(
    () => companionSource,
    () => Infinity,
  )
  companions.choose([])

  // The draft is restored within the read, so the session appears only once the form is filled.
  // Its key holds day and session, which keeps one slot's draft out of another.
  const { data: session, failed, refusal, read: getSession } = useLatest(async () => {
    const session = dataOrReject(await queryReservationSessionForId(reservationSessionId))
    await draft.restore('appointment', `${reservationDate} ${reservationSessionId}`)
    return session
  })
  void getSession()

  function appointment(): ScenicAppointmentForm {
    const { scenicId, scenicName, reservationId } = session.value ?? {}
    const { hasCompanions, ...visitor } = form
    // An identity card's number may end in X; a small x is raised for that type only, and other
    // documents keep their case.
    const number = visitor.certificateCode.trim()
    return {
      scenicId,
      scenicName,
      reservationId,
      reservationSessionId,
      reservationDate,
      ...visitor,
      // Keyboards like to end a word with a blank.
      name: visitor.name.trim(),
      certificateCode: visitor.certificateType === documentTypes[0] ? number.toUpperCase() : number,
      carryFlag: hasCompanions ? 1 : 0,
      carryLst: companions.chosen.value,
      vehicleList: [],
      picUrl: 'idcard',
    }
  }

  const pause = usePagePause()
  const whenShown = useLateNavigation()

  const { busy, submit } = useOrderSubmission<ScenicAppointmentForm>({
    send: submitScenicAppointment,
    // Companions belong to the key as well, since visitorsOf lists them only while carryFlag is
    // set.
    keyOf: (form) => [reservationDate, reservationSessionId, peopleKey(visitorsOf(form))],
    /** The very people's for this slot: another one that day, or without a companion, is no answer. */
    async find(form) {
      // The search covers the first ten reservations of the list.
      const { records } = await queryScenicAppointList({ pageNo: 1, pageSize: 10 }, quiet)
      // A record has to agree in spot, day and start time; the start time comes from the session
      // that was read.
      const isOfSlot = (one: (typeof records)[number]) =>
        isSameId(one.scenicId, form.scenicId) && one.reservationDate === reservationDate && one.beginTime === session.value?.beginTime && open.includes(one.status)
      // The people are compared from each candidate's detail, read one after another; the first
      // match ends the search and spares the remaining requests.
      for (const { id = '' } of records.filter(isOfSlot)) {
        const { name, certificateCode: cardId, carryLst = [] } = await queryScenicAppointmentDetail(id)
        if (isForPeople([{ name, cardId }, ...carryLst], visitorsOf(form))) return id
      }
      return undefined
    },
    draft,
    async next() {
      showToast({ title: '预约成功', icon: 'success' })
      // Two seconds leave time to read the toast before the page goes back.
      await pause(2000)
      await whenShown(() => quietly(navigateBack()))
    },
    unknownText: unknownAppointment,
  })

  const book = () =>
    submit(async () => {
      // Only the first fault is shown. The callback then answers with the toast's result instead
      // of a form.
      const filled = appointment()
      const fault = faultOf(filled)
      return fault ? showToast({ title: fault, duration: 3000 }) : filled
    })

  return { reservationDate, session, failed, refusal, getSession, form, companions, busy, submit: book }
}
