/*
 * Fills the page shown after a payment from the parameters it is opened with. The load handler
 * first writes them into the shared order, which the loaders read, and then starts the loads side
 * by side. A scenic order fetches its spot, which decides between the spot's own goods and the
 * general recommendations; other orders go straight to the latter. Each loader writes its own ref,
 * and the posters and visible groups are computed from these, so parts appear as their answers
 * arrive.
 */
import { computed, reactive, ref } from 'vue'
import { onLoad, openPage } from '@/platform/pages'
import {
  getCarouselConfig,
  queryAllBizRecommendProduct,
  queryOngoingActivityList,
  type CarouselConfig,
  type TicketStubActivity,
} from '@/core/apis/pay-success'
import { queryOrderScenicInfo, type OrderScenicInfo } from '@/core/apis/ticket/orders'
import { queryProductActivityInfo, queryScenicGoodList, type ProductActivity } from '@/core/apis/ticket/products'
import { isSuccess } from '@/core/apis/answers'
import { usePolling } from '@/core/composables/use-polling'
import { BusinessType } from '@/core/enums/business-type'
import { EnjoyProductType } from '@/core/enums/enjoy'
import { MarketingActivityType } from '@/core/enums/scenic'
import { navigateToUrl } from '@/core/service/jump-page/app'
import { base64UrlDecode } from '@/core/utils/base64-url'
import { allBusinessGroups, sideLabelGroups, type RecommendGroup } from './recommendations'

export interface Poster {
  posterUrl: string
  open: () => void
}

/** Which ticket stubs an order earns, by its line of business and for entertainment by its kind. */
function ticketTypeOf(businessType: number, type?: string): number | undefined {
  if (businessType === BusinessType.Scenic) return 1
  // Other lines of business have no type. Their stubs are still asked for, with ticketType
  // undefined.
  if (businessType !== BusinessType.Entertainment) return undefined
  if (type === EnjoyProductType.Movie) return 7
  return type === EnjoyProductType.Activity ? 2 : undefined
}

/** Half-price offers go with plain tickets of named visitors only. */
const mayHaveHalfPrice = (order: OrderScenicInfo) =>
  order.marketingActivityProductType !== MarketingActivityType.hd &&
  [order.specialDocumentFlag, order.hmtAndOtherFlag, order.visitorRequiredFlag].every((flag) => flag === 0)

/** What a paid order leads on to. Each part of the page fills itself; one that can't be had stays away. */
export function usePaySuccess() {
  const order = reactive({ url: '', orderId: '', businessType: 0, isFree: false })
  const scenic = ref<OrderScenicInfo>()
  const carousel = ref<CarouselConfig>({})
  const stubs = ref<TicketStubActivity[]>([])
  const halfPrices = ref<ProductActivity[]>([])
  const groups = ref<RecommendGroup[]>([])

  // Without a subjectId the goodsId stands in for it; with neither, no stubs are loaded.
  onLoad(({ url = '', orderId = '', businessType, isFree, type, goodsId, subjectId = goodsId }) => {
    // Has to come before the loads, which read order as soon as they start. Parameters are text,
    // hence the comparison with 'true'; a missing or unreadable business type becomes 0.
    Object.assign(order, { url: base64UrlDecode(url), orderId, businessType: Number(businessType) || 0, isFree: isFree === 'true' })
    const loads = [
      getCarouselConfig().then((config) => (carousel.value = config)),
      order.businessType === BusinessType.Scenic ? loadAroundSpot() : loadRecommendations(),
      order.businessType === BusinessType.Scenic && !order.isFree && keepTickets(),
      subjectId && loadStubs({ subjectId, ticketType: ticketTypeOf(order.businessType, type), productId: goodsId }),
    ]
    // Each load gets its own catch, so one failure neither stops the others nor goes unhandled.
    // Promise.resolve also takes the false, empty or undefined entries of loads that don't apply.
    for (const load of loads) Promise.resolve(load).catch(() => undefined)
  })

  const poll = usePolling()
  /** The codes are kept for a gate without a network, even if the user never opens his order. Tickets take a moment to be made. */
  const keepTickets = () => {
    const keep = () => import('@/components/orders/ticket-orders/keep-ticket').then(({ keepTicket }) => keepTicket(order.orderId))
    // A failed import, a rejection and a falsy result all end as undefined, so poll gets a single
    // value for "not kept yet" and no rejection.
    return poll(async () => (await keep().catch(() => false)) || undefined, { times: 12, pause: 5000 })
  }

  async function loadStubs(query: Parameters<typeof queryOngoingActivityList>[0]) {
    stubs.value = await queryOngoingActivityList(query)
  }

  async function loadAroundSpot() {
    const info = await queryOrderScenicInfo(order.orderId)
    // Without the spot's details neither goods nor half prices are asked for, and the groups stay
    // empty.
    if (!info) return
    scenic.value = info
    const { scenicId, productId } = info
    // Only one of the first two runs, since both write groups. Half prices load alongside and
    // don't hold the goods back.
    await Promise.all([
      info.isEnableSideLabel && scenicId ? loadSideLabels(scenicId) : loadRecommendations(),
      mayHaveHalfPrice(info) && productId && loadHalfPrices(productId),
    ])
  }

  async function loadSideLabels(scenicId: string) {
    groups.value = sideLabelGroups(await queryScenicGoodList(scenicId))
  }

  async function loadRecommendations() {
    // A business type of 0 means unknown and is sent as an empty text.
    const linkBusinessLine = order.businessType || ''
    const answer = await queryAllBizRecommendProduct({ orderId: order.orderId, linkBusinessLine })
    // An unsuccessful answer leaves the groups as they are; a successful one without data gives
    // groups that are all empty.
    if (isSuccess(answer)) groups.value = allBusinessGroups(answer.data ?? {})
  }

  async function loadHalfPrices(productId: string) {
    halfPrices.value = await queryProductActivityInfo({ productId, marketingActivityProductType: MarketingActivityType.mk })
  }

  // Stubs come before half-price offers. An offer without a picture is dropped, as there would be
  // nothing to tap.
  const posters = computed<Poster[]>(() => [
    ...stubs.value.map(({ posterUrl, ticketRootId: id, activityId }) => ({
      posterUrl,
      open: () =>
        openPage('/sub/ticket-wallet/pages/qr-code/index', { id, activityId, orderId: order.orderId }),
    })),
    ...(halfPrices.value ?? []).flatMap(({ activityPosterUrl, activityLink = '', activityName }) =>
      activityPosterUrl ? [{ posterUrl: activityPosterUrl, open: () => navigateToUrl(activityLink, activityName) }] : [],
    ),
  ])

  // Groups without goods are left out here, because allBusinessGroups returns one for each line of
  // business even when its lists are empty.
  return {
    order,
    scenic,
    carousel,
    posters,
    groups: computed(() => groups.value.filter(({ productEntityList }) => productEntityList.length > 0)),
  }
}
