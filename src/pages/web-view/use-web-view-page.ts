/*
 * Opens a site inside a page of the app and answers what the site posts. The address handed over
 * is kept apart from the one that is shown: open() derives the second from the first by adding the
 * user's data, and can do so again after a sign-in. Sharing falls back on the first, so the
 * session stays out of shared links. Posted messages are read into requests, some of which are
 * granted to known sites only.
 */
import { computed, ref } from 'vue'
import { onLoad, onShareAppMessage, onShow, openAddress, usePage } from '@/platform/pages'
import { queryQrSceneParams } from '@/core/apis/common-config'
import { useStatusBarTheme } from '@/core/composables/use-status-bar-theme'
import { isKnownSite } from '@/core/config/known-sites'
import { isCashierUrl, openCashier } from '@/core/orders/cashier'
import { isLoggedIn } from '@/core/service/auth/auth'
import { decorateH5Url } from '@/core/service/links/partner-sites'
import { shareToWeChat } from '@/core/service/share'
import { loadPayEventsOnce, trackPayClick } from '@/core/tracking/pay-events'
import { augmentWebViewUrl, siteAddress, webViewSharePath } from './address'
import { readSiteRequest, type ShareParams } from './messages'

/** A title that says nothing to a reader is shown as a blank. */
export const readableTitle = (title: string) => (!title || title === 'undefined' || /http|\.com|\.cn/.test(title) ? ' ' : title)

/** A site on a page of its own: what it is handed, and what it may ask for. */
export function useWebViewPage() {
  const page = usePage()
  /** As it was handed over, before anything about the user was added. */
  const address = ref('')
  const url = ref('')
  const title = ref('')
  const isEmpty = ref(false)
  const share = ref<ShareParams>({})
  let openedSignedIn = false

  useStatusBarTheme(() => false)

  // A scene takes precedence over a given url. If its lookup fails or the address isn't one of the
  // web, the page counts as empty and nothing is opened.
  onLoad(async ({ url: given, scene, title: givenTitle, orderId }) => {
    if (givenTitle && givenTitle !== 'undefined') setTitle(givenTitle)
    address.value = siteAddress(scene ? await addressOfScene(scene) : given)
    isEmpty.value = !address.value
    if (isEmpty.value) return
    // Awaited because the cashier test below reads url, which open() sets.
    await open()
    if (orderId && isCashierUrl(url.value)) loadPayEventsOnce().then(() => trackPayClick(orderId), () => undefined)
  })

  async function open() {
    // Noted before the await, in the same step in which the token is added, so it tells whether
    // the shown address carries a session.
    openedSignedIn = isLoggedIn()
    url.value = (await decorateH5Url(augmentWebViewUrl(address.value))).h5BusinessLineURL
  }

  /** If the user has signed in meanwhile, the site is opened anew, as himself. */
  onShow(() => {
    // An empty url means that the first opening isn't finished or there is no site. Once opened
    // signed in, later returns to the page don't reload it.
    if (url.value && !openedSignedIn && isLoggedIn()) void open()
  })

  function setTitle(text: string) {
    title.value = text
    page.view.title = text
  }

  // What the site posted goes first, field by field. A title that followTitle turned into a blank
  // is trimmed to nothing and left out.
  const shareContent = computed(() => ({
    path: share.value.shareUrl || webViewSharePath(address.value),
    title: share.value.title || title.value.trim() || undefined,
    imageUrl: share.value.imageUrl,
  }))
  onShareAppMessage(() => shareContent.value)

  function answer(posted: unknown) {
    const request = readSiteRequest(posted)
    if (request?.type === 'pay') void openCashier(request.url, request.orderId)
    else if (request?.type === 'navigateTo') {
      // Other sites can't steer the app to its pages; their request is dropped without an answer.
      if (isKnownSite(address.value)) openAddress(request.url)
    } else if (request?.type === 'shareParam') share.value = request.share
    else if (request?.type === 'share' && isKnownSite(address.value)) {
      // The path goes into the mini-program part, the title and picture stay beside it.
      const { path, ...content } = shareContent.value
      void shareToWeChat({ ...content, miniProgram: { path } })
    }
  }

  return { url, isEmpty, followTitle: (text: string) => setTitle(readableTitle(text)), answer }
}

const addressOfScene = (scene: string) => queryQrSceneParams(scene).then((params) => params?.url, () => undefined)
