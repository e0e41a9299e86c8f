import { computed, ref } from 'vue'
import { useAudioPlayer } from '@/platform/device/audio'
import { showToast } from '@/platform/feedback'
import { querySpotListByScenicId } from '@/core/apis/destination'
import { useLatest } from '@/core/composables/use-latest'
import { debounce } from '@/core/utils/timing'

const mostSights = 10
/** Of taps that follow each other faster only the last one counts. */
const tapPause = 100

/** The sights of a spot, which tell of themselves one at a time. */
export function useCommentary(scenicId: string) {
  const sights = useLatest(async () => (await querySpotListByScenicId(scenicId)).slice(0, mostSights))
  void sights.read()

  const { playing, waiting, progress, source, play, pause } = useAudioPlayer({
    onFailed: () => showToast({ title: '讲解没有加载出来，请检查网络后再点播放', duration: 3000 }),
  })
  const chosen = ref(-1)
  /** The sight that speaks or has paused; none once the page was left. */
  const audioIndex = computed(() => (source.value ? chosen.value : -1))

  const voiceClick = debounce((index: number, isWanted: boolean) => {
    const url = sights.data.value?.[index]?.voiceList?.[0]?.url
    if (!url) return
    chosen.value = index
    if (isWanted) play(url)
    else pause()
  }, tapPause)

  return { spotList: sights.data, audioIndex, playing, waiting, progress, voiceClick }
}
