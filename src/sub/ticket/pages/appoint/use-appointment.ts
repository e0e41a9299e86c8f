import { reactive } from 'vue'
import { showLoading, showToast } from '@/platform/feedback'
import { navigateBack, quietly, usePage, usePagePause } from '@/platform/pages'
import { dataOrReject } from '@/core/apis/answers'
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
import { useOrderSubmission } from '@/core/composables/use-order-submission'
import { ParkEntryStatus } from '@/core/enums/order-status'
import { markOrderListsStale } from '@/core/service/order-lists'
import { createOrderPlacer } from '@/core/service/order-placer'
import { documentTypes, faultOf } from './visitor-form'

const open: (number | undefined)[] = [ParkEntryStatus.notStarted, ParkEntryStatus.waitToPark]

/** Reserves free entry for the time slot that the page is about. */
export function useAppointment() {
  const { reservationDate = '', reservationSessionId = '' } = usePage().query

  const form = reactive({ name: '', phone: '', certificateType: documentTypes[0] ?? '', certificateCode: '', hasCompanions: false })
  const draft = useDraft(form)
  const companions = useGuestChoice(
    () => companionSource,
    () => Infinity,
  )
  companions.choose([])

  const { data: session, failed, load } = useLatest(async () => {
    const session = dataOrReject(await queryReservationSessionForId(reservationSessionId))
    await draft.restore('appointment', `${reservationDate} ${reservationSessionId}`)
    return session
  })
  const getSession = () => void load().catch(() => undefined)
  getSession()

  function appointment(): ScenicAppointmentForm {
    const { scenicId, scenicName, reservationId } = session.value ?? {}
    const { hasCompanions, ...visitor } = form
    return {
      scenicId,
      scenicName,
      reservationId,
      reservationSessionId,
      reservationDate,
      ...visitor,
      // Keyboards like to end a word with a blank.
      name: visitor.name.trim(),
      certificateCode: visitor.certificateCode.trim(),
      carryFlag: hasCompanions ? 1 : 0,
      carryLst: companions.chosen.value,
      vehicleList: [],
      picUrl: 'idcard',
    }
  }

  const placer = createOrderPlacer<ScenicAppointmentForm>({
    send: submitScenicAppointment,
    keyOf: ({ reservationSessionId, certificateCode }) => [reservationDate, reservationSessionId, certificateCode],
    /** The visitor's own for this slot: another one that day is no answer. */
    async find({ scenicId, reservationDate, certificateCode }) {
      const { records } = await queryScenicAppointList({ pageNo: 1, pageSize: 10 })
      const isOfSlot = (one: (typeof records)[number]) =>
        one.scenicId === scenicId && one.reservationDate === reservationDate && one.beginTime === session.value?.beginTime && open.includes(one.status)
      for (const { id = '' } of records.filter(isOfSlot)) {
        if ((await queryScenicAppointmentDetail(id)).certificateCode === certificateCode) return id
      }
      return undefined
    },
  })

  const pause = usePagePause()
  const whenShown = useLateNavigation()

  const { busy, submit } = useOrderSubmission({ unknownText: '网络不给力，没有收到预约结果。请检查网络后再次提交：已成功的预约不会重复。' })
  const book = () =>
    submit(async () => {
      const filled = appointment()
      const fault = faultOf(filled)
      if (fault) return showToast({ title: fault, duration: 3000 })
      await placer.place(filled).finally(showLoading('正在提交'))
      draft.forget()
      markOrderListsStale()
      showToast({ title: '预约成功', icon: 'success' })
      await pause(2000)
      await whenShown(() => quietly(navigateBack()))
    })

  return { reservationDate, session, failed, getSession, form, companions, busy, submit: book }
}
