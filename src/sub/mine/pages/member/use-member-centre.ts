/*
 * Loads the member, his sign-in week, his tasks and the platform's settings, and offers the
 * actions of the page on top of them. Entering the platform comes first, and the other loads start
 * only if that didn't fail. Signing in and doing a task pass through unlessFrozen, which may hold
 * the action back until goOnFrozen releases it. After signing in or sharing, the affected data is
 * loaded again, so what the page shows comes from the platform and not from a local guess.
 */
import { computed, ref } from 'vue'
import { onShow, usePagePause } from '@/platform/pages'
import {
  enterMemberPlatform,
  memberSignIn,
  queryMemberInfo,
  queryMemberPlatformConfig,
  queryMemberTaskList,
  queryMemberWeekSignRecord,
  updateMemberInfo,
  type MemberTask,
} from '@/core/apis/member'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useLatest } from '@/core/composables/use-latest'
import { MemberTaskScene, SignRemindSwitch } from '@/core/enums/member'
import { isLoggedIn } from '@/core/service/auth/auth'
import { handleMemberGrade } from './grade-memory'
import { goComplete } from './tasks'
import { weekOf } from './week'

/** Once in a run of the app is enough. */
let isInvited = false

/** What the member platform knows of the user, anew each time the page is shown. */
export function useMemberCentre() {
  const member = useLatest(queryMemberInfo)
  const week = useLatest(queryMemberWeekSignRecord)
  const tasks = useLatest(queryMemberTaskList)
  const platform = useLatest(queryMemberPlatformConfig)
  const entry = useLatest(async () => (await enterMemberPlatform()) || undefined)

  const isShowTips = ref(false)
  const upgradeDialogVisible = ref(false)
  const remindsToSign = ref(false)

  async function reloadMember(isFirst = false) {
    await member.load()
    const info = member.data.value
    // A failed load stops here, before the grade memory or the reminder switch is touched.
    if (!info || member.failed.value) return
    // handleMemberGrade stores the grade while comparing it, so a second call with the same info
    // would answer false. The flag is only raised here; a reload without a rise doesn't close an
    // open dialog.
    if (handleMemberGrade(info)) upgradeDialogVisible.value = true
    remindsToSign.value = info.signRemindFlag === SignRemindSwitch.On
    // Only init passes isFirst. The chained assignment also sets the module's flag, so the tip
    // doesn't open again when the page is shown or built anew.
    if (isFirst && !info.currentGrade && !isInvited) isShowTips.value = isInvited = true
  }

  // Before the member has loaded, status is undefined and he counts as not frozen.
  const isFrozen = () => member.data.value?.status === 0

  /** The page says itself what didn't come. */
  const settle = (...loads: Promise<void>[]) => Promise.allSettled(loads)

  async function init() {
    if (!isLoggedIn()) return
    await settle(entry.load())
    // The four loads run side by side, and settle waits for all of them even if one rejects.
    if (!entry.failed.value) await settle(reloadMember(true), week.load(), tasks.load(), platform.load())
  }
  onShow(init)

  const pause = usePagePause()
  const isSign = ref(false)
  /** What today brings; a frozen member gets nothing. */
  const signPoints = ref(0)
  const signing = useGuardedAction(async () => {
    // Read before signing in: the reload afterwards turns today from "due" to "signed", and its
    // points could no longer be found this way. Without a due day the points are 0.
    const today = weekOf(week.data.value ?? []).find(({ state }) => state === 'due')
    signPoints.value = isFrozen() ? 0 : (today?.points ?? 0)
    try {
      // Even this early return passes through the finally block and loads the week again.
      if (!(await memberSignIn())) return
      isSign.value = true
      // isSign stays true for three seconds.
      await pause(3000)
      isSign.value = false
    } finally {
      // Today may be done although the answer was lost, or the member has signed in elsewhere.
      await settle(reloadMember(), week.load())
    }
  })

  const completing = useGuardedAction(async (task: MemberTask) => {
    await goComplete(task)
    // The other tasks lead to another page, and coming back runs init through onShow; sharing has
    // to ask for the new state itself.
    if (task.sceneCode !== MemberTaskScene.ShareApplet) return
    await pause(1800)
    await settle(reloadMember(), tasks.load())
  })

  /** A frozen member reads first that it brings him nothing. */
  const isFrozenTold = ref(false)
  // Holds the latest action, so that goOnFrozen can run it once the notice has been read.
  let goOn = () => {}
  function unlessFrozen(go: () => void) {
    goOn = go
    if (isFrozen()) isFrozenTold.value = true
    else go()
  }
  function goOnFrozen() {
    isFrozenTold.value = false
    goOn()
  }

  const changeSwitch = useGuardedAction(async () => {
    const id = member.data.value?.id
    if (!id) return false
    const next = !remindsToSign.value
    // The switch moves before the platform has answered and goes back if the change isn't kept.
    remindsToSign.value = next
    // A rejected request becomes false and so takes the same way back as a refusal.
    const isKept = await updateMemberInfo({ id, signRemindFlag: next ? SignRemindSwitch.On : SignRemindSwitch.Off }).catch(() => false)
    if (!isKept) remindsToSign.value = !next
    return isKept
  }, { repeats: true })

  return {
    memberInfo: member.data,
    signList: computed(() => week.data.value ?? []),
    taskList: tasks.data,
    loading: computed(() => entry.loading.value || tasks.loading.value),
    failed: computed(() => [entry, member, week, tasks].some((load) => load.failed.value)),
    init,
    isShowTips,
    upgradeDialogVisible,
    canRemind: computed(() => Boolean(platform.data.value?.platformSignRemindFlag)),
    remindsToSign,
    changeSwitch: changeSwitch.run,
    isSign,
    signPoints,
    isSigning: signing.busy,
    sign: () => unlessFrozen(signing.run),
    complete: (task: MemberTask) => unlessFrozen(() => completing.run(task)),
    isFrozenTold,
    goOnFrozen,
  }
}
