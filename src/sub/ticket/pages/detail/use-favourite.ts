/*
 * Holds whether a signed-in user has collected a spot and switches it on a tap. The service has
 * the last word: its state is read at the start, when the sign-in state changes and after a
 * switch.
 */
import { ref, watch } from 'vue'
import { showToast } from '@/platform/feedback'
import { queryScenicCollectStatus, updateScenicFavorite } from '@/core/apis/ticket/spots'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'

/** Whether the user keeps a spot as a favourite, and the tap that changes it. */
export function useFavourite(scenicId: () => string) {
  const isCollect = ref(false)

  async function ask() {
    // A failed question leaves the mark as it was.
    const answer = await queryScenicCollectStatus(scenicId()).catch(() => undefined)
    if (answer) isCollect.value = Boolean(answer.data)
  }

  watch(isLoggedIn, ask, { immediate: true })

  const { run: toggle } = useGuardedAction(async () => {
    if (!isLoggedIn()) return goSignIn()
    // Remembered before the request, so the toast names the change that was sent even if ask()
    // sets the mark meanwhile.
    const wasFavourite = isCollect.value
    await updateScenicFavorite(scenicId(), !wasFavourite)
    showToast(wasFavourite ? '取消收藏成功' : '收藏成功')
    await ask()
  }, { repeats: true })

  return { isCollect, toggle }
}
