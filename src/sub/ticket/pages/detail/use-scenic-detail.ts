/*
 * Loads what a spot's page shows, beginning with the query it was opened with. A printed code is
 * resolved first and replaces the page with one that carries plain ids; otherwise the ids come
 * from the query and the last visited destination. The spot's record then sets off its points and,
 * for spots that aren't old, the tip and the goods, while the evaluation summary is read beside
 * it. Only a spot or code that can't be read fails the page.
 */
import { computed, ref, shallowRef, watch } from 'vue'
import { onLoad, openPage, type PageQuery } from '@/platform/pages'
import { dataOrNothing, dataOrReject, ServerError } from '@/core/apis/answers'
import { queryQrSceneParams } from '@/core/apis/common-config'
import { queryDestinationScenicInfo } from '@/core/apis/destination'
import { queryScenicEvaluationDetailList } from '@/core/apis/ticket/evaluations'
import { queryScenicGoodList, type ScenicGoodsGroup } from '@/core/apis/ticket/products'
import { queryReservationTip, type ReservationTip } from '@/core/apis/ticket/reservations'
import { addScenicBrowseCount, queryReservationDetail, queryScenicPointIntroduceList, type ScenicPoint } from '@/core/apis/ticket/spots'
import { onNewDay } from '@/core/composables/on-new-day'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useLatest } from '@/core/composables/use-latest'
import { ScenicReservationType, TicketFlag } from '@/core/enums/scenic'
import { spotOfEntry, type SpotEntry } from '@/core/service/destination-info'
import { useQRcodeStore } from '@/core/stores/qrcode'
import { scenicDetailOf } from './scenic-detail'

export const detailPage = '/sub/ticket/pages/detail/index'

/** Everything that the page of a spot shows. The spot itself comes first; what else fails leaves its part out. */
export function useScenicDetail() {
  const entry = ref<SpotEntry>({ scenicId: '', reservationId: '', isOld: 0 })
  const query = shallowRef<PageQuery>({})
  const points = shallowRef<ScenicPoint[]>([])
  // Undefined until a first answer; a failed reload keeps the earlier groups and only raises
  // groupsFailed.
  const groups = shallowRef<ScenicGoodsGroup[]>()
  const groupsFailed = ref(false)
  const tip = shallowRef<ReservationTip>()

  // Old spots are asked for by scenicId, the others by reservationId. A record without a scenicId
  // becomes undefined, and the watcher below then loads nothing more.
  const spot = useLatest(async ({ isOld, scenicId, reservationId }: SpotEntry) => {
    // A dead code names no spot: there is nothing to ask for again.
    if (!isOld && !reservationId) throw new ServerError('')
    const record = isOld ? await queryDestinationScenicInfo(scenicId) : dataOrReject(await queryReservationDetail(reservationId))
    return record?.scenicId ? scenicDetailOf(record) : undefined
  })
  const summary = useLatest(async (scenicId: string) => dataOrNothing(await queryScenicEvaluationDetailList(scenicId)))

  async function loadGroups() {
    groupsFailed.value = false
    try {
      groups.value = await queryScenicGoodList(spot.data.value?.scenicId ?? '')
    } catch {
      groupsFailed.value = true
    }
  }

  const quiet = () => undefined

  // Runs again whenever the detail is replaced. Old spots stop after their points; goods are read
  // only for the type that sells tickets.
  watch(spot.data, (detail) => {
    if (!detail) return
    const { scenicId = '', reservationType } = detail
    // Passing quiet as the second handler takes the rejection, so a failure leaves the points as
    // they were.
    queryScenicPointIntroduceList(scenicId).then((answer) => (points.value = dataOrNothing(answer) ?? []), quiet)
    if (entry.value.isOld) return
    queryReservationTip({ reservationType, scenicId }).then(
      (answer) => (tip.value = answer?.status === TicketFlag.yes ? answer : undefined),
      quiet,
    )
    if (reservationType === ScenicReservationType.Buy) void loadGroups()
  })

  function loadSpot() {
    // The summary needs only the scenicId, so it doesn't wait for the spot's record.
    const { scenicId, isOld } = entry.value
    void spot.read(entry.value)
    if (!isOld && scenicId) void summary.read(scenicId)
  }

  /** The days of free appointments begin with today. */
  onNewDay(() => spot.data.value?.reservationType === ScenicReservationType.Reserve && spot.load(entry.value))

  const whenShown = useLateNavigation()
  /** A printed code leads on to its spot; false when it names none. */
  async function followScene(scene: string): Promise<boolean> {
    // True means another page takes over, and since its query has no scene the code isn't followed
    // twice. False lets load() go on with the query itself, and a rejection reaches its catch.
    const params = await queryQrSceneParams(scene)
    if (!params) return false
    const { isOld = '', scenicId = '', reservationId = '', originChannel = '', isShowCoupon = true } = params
    useQRcodeStore().setOriginChannel({ originChannel, scenicId, isShowCoupon })
    await whenShown(() => openPage(detailPage, { isOld, scenicId, reservationId }, { replace: true }))
    return true
  }

  // Kept apart from the spot's own failure, because a code that can't be resolved ends the load
  // before any spot is asked for.
  const sceneFailed = ref(false)

  // Serves as the retry too, so it starts from the kept query and clears the old failure.
  async function load() {
    const { scene, originChannel } = query.value
    sceneFailed.value = false
    try {
      if (scene && (await followScene(scene))) return
    } catch {
      sceneFailed.value = true
      return
    }
    // Reached without a code, or with one that named nothing: the channel from the address is then
    // noted without a spot.
    if (originChannel) useQRcodeStore().setOriginChannel({ originChannel, scenicId: '', isShowCoupon: true })
    entry.value = spotOfEntry(query.value)
    loadSpot()
    // Counted here rather than in the spot's read, so a reload on a new day adds no visit.
    if (entry.value.scenicId) addScenicBrowseCount(entry.value.scenicId).catch(quiet)
  }

  onLoad((given) => {
    query.value = given
    void load()
  })

  // A failed read shows as failed only while there is no detail to show; a code's failure always
  // does.
  return {
    entry,
    query,
    detail: spot.data,
    refusal: spot.refusal,
    failed: computed(() => (spot.failed.value && !spot.data.value) || sceneFailed.value),
    retry: load,
    summary: summary.data,
    points,
    groups,
    groupsFailed,
    loadGroups,
    tip,
  }
}
