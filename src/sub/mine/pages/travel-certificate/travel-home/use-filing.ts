/*
 * Keeps the state of the filing page from reading to sending. A filed application is laid over the
 * empty form first, then the draft is restored; from there on the faults follow each change of the
 * form. Submitting passes the faults, the photos and the service in turn, and stops at the first
 * that refuses. Whether the filing is approved decides which number is shown, what is checked and
 * what is sent.
 */
import { computed, reactive, ref } from 'vue'
import { showModal, showToast } from '@/platform/feedback'
import { navigateBack, redirectTo } from '@/platform/pages'
import { addTravelAgency, queryTravelAgencyDetail, updateTravelAgency } from '@/core/apis/travel-agency'
import { useDraft } from '@/core/composables/use-draft'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useOwnRecord } from '@/core/composables/use-own-record'
import { TravelAgencyAuditStatus } from '@/core/enums/travel-agency'
import { useUser } from '@/core/service/auth/session'
import { defaultTravelAgencyForm, toTravelAgencyBody, travelAgencyFormOf, travelAgencyFormRules, type PhotoField } from './filing-form'

/**
 * An agency's filing: a new one, or with `id` one that is changed. What was typed waits for the next run of the app.
 * `arePhotosReady` is asked last: the user may have to decide on photos that failed.
 */
export function useFiling(arePhotosReady: () => Promise<boolean>) {
  const form = reactive(defaultTravelAgencyForm())
  const draft = useDraft(form)

  const source = useOwnRecord(async ({ id }) => {
    const filed = id ? await queryTravelAgencyDetail(id) : undefined
    // An id without a record gives no data at all, while a new filing gives `{ filed: undefined
    // }`; the two must stay distinct.
    if (id && !filed) return undefined
    // Has to happen before the draft is restored, as it would overwrite whatever the draft had put
    // into the form.
    if (filed) Object.assign(form, travelAgencyFormOf(filed))
    // What was typed before it was filed again, or approved, no longer belongs to it.
    await draft.restore(`travelAgency${id ?? ''}`, filed && `${filed.submissionTime ?? ''} ${filed.auditStatus}`)
    return { filed }
  })
  const filed = computed(() => source.data.value?.filed)
  const isApproved = computed(() => filed.value?.auditStatus === TravelAgencyAuditStatus.success)

  /** The code goes to the number that is shown and sent. */
  const { userInfo } = useUser()
  const adminMobile = computed(() => (isApproved.value ? filed.value?.adminMobile : userInfo.value?.mobile) ?? '')

  // Faults are known from the start but shown only after the first attempt to submit.
  const isChecked = ref(false)
  const faults = computed(() => travelAgencyFormRules(form, isApproved.value))

  function switchOrgType(orgType: number) {
    // Read before the form is reset, or they would be lost. An approved administrator must be
    // kept: the rules no longer ask for him, so emptied fields would be sent without a fault.
    const { unifiedCode, adminIdFront, adminIdBackside, adminName, adminIdno } = form
    const kept = isApproved.value ? { adminIdFront, adminIdBackside, adminName, adminIdno } : {}
    Object.assign(form, defaultTravelAgencyForm(), { unifiedCode, orgType, ...kept })
    isChecked.value = false
  }

  const uploading = reactive<Partial<Record<PhotoField['field'], boolean>>>({})
  const whenShown = useLateNavigation()

  const { busy, run: submit } = useGuardedAction(async () => {
    isChecked.value = true
    const [fault] = Object.values(faults.value)
    // A running upload is named before any fault; without one, the first fault in the order of the
    // rules is shown.
    const obstacle = Object.values(uploading).includes(true) ? '图片正在上传，请稍候' : fault
    if (obstacle) {
      showToast(obstacle)
      return false
    }
    if (!(await arePhotosReady())) return false
    // Built only now, as the form may have changed while the user decided on his photos.
    const body = toTravelAgencyBody(form, adminMobile.value, isApproved.value)
    const isTaken = await (filed.value ? updateTravelAgency({ ...body, id: filed.value.id }) : addTravelAgency(body))
    if (!isTaken) return false
    // Reached only when the service has accepted; after a refusal the draft stays.
    draft.forget()
    await whenShown(() => showModal({ content: '您已成功提交资料，平台将尽快完成审核，请您耐心等待', showCancel: false, confirmText: '查看进度' }))
    // A change returns to the page it came from, a new filing is replaced by the list of audits.
    await whenShown(() => (filed.value ? navigateBack() : redirectTo('/sub/mine/pages/travel-certificate/audit-list/index')))
    return true
  })

  return {
    form,
    source,
    isApproved,
    adminMobile,
    faults: computed(() => (isChecked.value ? faults.value : {})),
    switchOrgType,
    setUploading: (field: PhotoField['field'], isUploading: boolean) => (uploading[field] = isUploading),
    busy,
    submit,
  }
}
