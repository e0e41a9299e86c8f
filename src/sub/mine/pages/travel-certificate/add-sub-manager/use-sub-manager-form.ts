/*
 * Holds the form for adding a sub-manager, from the phone number to the dialog after sending. A
 * change of the number clears the personal fields and looks up its user, whose id the form needs
 * before it can be sent. Submitting checks the rules, sends a tidied copy and then asks whether to
 * add another or go back.
 */
import { computed, reactive, ref, watch } from 'vue'
import { showModal, showToast } from '@/platform/feedback'
import { navigateBack, redirectTo } from '@/platform/pages'
import { isSuccess } from '@/core/apis/answers'
import { addSubAdmin, findAgencyUserByMobile, querySubAdminList, sendSubAdminSms, type SubManagerAddBody } from '@/core/apis/sub-managers'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useLatest } from '@/core/composables/use-latest'
import { validateValue } from '@/core/utils/validation'
import { faultsOf } from '@/components/forms/record-form/faults'
import { addOnce } from '../../../add-once'
import { subManagerFormRules, tidyIdNumber } from '../form-rules'

/**
 * The fields that hang on the phone number. They start the form and also reset it; the text
 * message code is among them because it was asked for with the former number.
 */
const person = { subAdminUserId: '', subAdminName: '', subAdminIdCard: '', smsVerifyCode: '' }

/** Somebody who is to act for an agency. The number comes first: it has to belong to a user. */
export function useSubManagerForm() {
  const form = reactive<SubManagerAddBody>({ travelAgencyId: '', subAdminMobile: '', ...person })
  // The user is wrapped in an object so that an answer without a user differs from no answer at
  // all; isStranger rests on that.
  const lookup = useLatest(async (mobile: string) => ({ user: await findAgencyUserByMobile(mobile) }))
  const isNumber = computed(() => validateValue(form.subAdminMobile, 'phone-number').verify)

  /** Rights belong to a user, not to a number: what was found for another number counts no longer. */
  async function find() {
    // Cleared before the number is checked, so a half-typed number doesn't keep the former result.
    lookup.clear()
    Object.assign(form, person)
    if (!isNumber.value) return
    await lookup.read(form.subAdminMobile)
    // No user or a failed lookup leaves an empty id, which submit refuses.
    form.subAdminUserId = String(lookup.data.value?.user?.appUserId ?? '')
  }
  // Runs on changes only, not at the start. find is also returned, so a lookup can be repeated for
  // the same number.
  watch(() => form.subAdminMobile, find)

  const isChecked = ref(false)
  const faults = computed(() => faultsOf(subManagerFormRules(form)))

  // The last function makes a text of agency and number, such as "7 13800000011", so one person at
  // two agencies counts as two entries.
  const add = addOnce(addSubAdmin, () => querySubAdminList({}), ({ travelAgencyId, subAdminMobile = '' }) => `${travelAgencyId} ${subAdminMobile}`)
  const whenShown = useLateNavigation()
  const { busy, run: submit } = useGuardedAction(async () => {
    // From the first attempt on, the faults are shown beside the fields.
    isChecked.value = true
    const [fault] = Object.values(faults.value)
    // The user id has no rule of its own, so a form without faults can still lack it; the message
    // then asks for the phone number.
    if (fault || !form.subAdminUserId) {
      showToast(fault ?? '请输入子管理员电话')
      return false
    }
    // A copy is tidied and sent; the fields keep what was typed.
    const answer = await add({ ...form, subAdminName: form.subAdminName.trim(), subAdminIdCard: tidyIdNumber(form.subAdminIdCard) })
    if (!answer) return false
    await whenShown(async () => {
      const content = isSuccess(answer) ? '添加成功！' : answer.msg || '添加失败'
      const goesOn = await showModal({ content, cancelText: '返回', confirmText: '继续添加' })
      // Waits again, because the dialog may have stood open for some time since the first wait.
      await whenShown(() => (goesOn ? redirectTo('/sub/mine/pages/travel-certificate/add-sub-manager/index') : navigateBack()))
    })
    return true
  })

  return {
    form,
    isFound: computed(() => Boolean(form.subAdminUserId)),
    isStranger: computed(() => Boolean(lookup.data.value && !lookup.data.value.user)),
    looking: lookup.loading,
    lookupFailed: lookup.failed,
    find,
    sendCode: () => sendSubAdminSms(form.subAdminMobile),
    faults: computed(() => (isChecked.value ? faults.value : {})),
    busy,
    submit,
  }
}
