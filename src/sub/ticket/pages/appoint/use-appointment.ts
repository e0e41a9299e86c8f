import { reactive } from 'vue'
import { showToast } from '@/platform/feedback'
import { navigateBack, quietly, usePage, usePagePause } from '@/platform/pages'
import { dataOrReject, isSuccess } from '@/core/apis/answers'
import {
  queryReservationSessionForId,
  queryScenicAppointList,
  submitScenicAppointment,
  type ScenicAppointmentForm,
} from '@/core/apis/scenic/reservations'
import { companionSource } from '@/components/guests/guest-source'
import { useGuestChoice } from '@/components/guests/use-guest-choice'
import { useDraft } from '@/core/composables/use-draft'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useLatest } from '@/core/composables/use-latest'
import { ParkEntryStatus } from '@/core/enums/order-status'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'
import { markOrderListsStale } from '@/core/service/order-lists'
import { documentTypes, faultOf } from './visitor-form'

const open: (number | undefined)[] = [ParkEntryStatus.notStarted, ParkEntryStatus.waitToPark]

/** Asked when no answer came: nobody can have two for one day. */
async function isBooked({ scenicId, reservationDate }: ScenicAppointmentForm): Promise<boolean> {
  const { records } = await queryScenicAppointList({ pageNo: 1, pageSize: 10 })
  return records.some((one) => one.scenicId === scenicId && one.reservationDate === reservationDate && open.includes(one.status))
}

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

  const pause = usePagePause()
  const whenShown = useLateNavigation()

  /** Busy until the page has left, or the user knows why not. */
  const { busy, run: submit } = useGuardedAction(async () => {
    if (!isLoggedIn()) return void goSignIn()
    const filled = appointment()
    const fault = faultOf(filled)
    if (fault) {
      showToast({ title: fault, duration: 3000 })
      return false
    }
    const answer = await submitScenicAppointment(filled).catch(async (error) => {
      if (!(await isBooked(filled))) throw error
    })
    if (answer && !isSuccess(answer)) {
      if (answer.message) showToast({ title: answer.message, duration: 3000 })
      return false
    }
    draft.forget()
    markOrderListsStale()
    showToast({ title: '预约成功', icon: 'success' })
    await pause(2000)
    await whenShown(() => quietly(navigateBack()))
    return true
  })

  return { reservationDate, session, failed, getSession, form, companions, busy, submit }
}
