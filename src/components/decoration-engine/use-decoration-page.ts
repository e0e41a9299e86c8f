/*
 * Loads the layout of a decorated page and holds the state its view binds to. A record, fetched by
 * `loadDataSource` or pushed in through `renovationDetail`, goes through `show`, which swaps in
 * the parsed project and then sets the status-bar theme. Scrolling runs both ways: the view
 * reports its position through `onScroll`, and a distance requested through the renovation store
 * becomes a new `scrollTop` here. The sticky offsets live in that shared store, so they are reset
 * whenever the page is shown, hidden or unloaded.
 */
import { computed, ref, shallowRef, watch, type Ref } from 'vue'
import { onHide, onShow, onUnload } from '@/platform/pages'
import { queryQrSceneParams } from '@/core/apis/common-config'
import { getDecorationPage, queryHomeDecoration, type DecorationPageRecord } from '@/core/apis/decoration'
import { HomePageType } from '@/core/enums/decoration'
import { useRenovationRefs, useRenovationStore } from '@/core/stores/renovation'
import { PageThemeColor, readProject, type DecorationPage, type DecorationProject } from './model'
import { usePageScrollEvents } from './page-scroll'

export interface SpecialPageParams {
  id?: string
  scene?: string
}

/** The layout of a decorated page with its scroll and status-bar state. Called once while a page is set up. */
export function useDecorationPage({ renovationDetail }: { renovationDetail?: Ref<DecorationPageRecord | undefined> } = {}) {
  const project = shallowRef<DecorationProject>()
  const pageSchema = computed<DecorationPage>(() => project.value?.pages?.[0] ?? {})
  const isWhiteThemColor = computed(() => pageSchema.value.themeColor === PageThemeColor.white)
  const statusBarTheme = ref<'light' | 'dark'>('dark')
  const scrollTop = ref(0)
  const currentScrollTop = ref(0)
  let pageType: HomePageType | undefined

  /** Light text only over a layout that reaches under the bar. */
  function setNavigationBarColor(forceDark = false) {
    // Road pages stay dark whatever their layout says, while a Home page may turn light without
    // `immersiveNavbar`. A page loaded by id or scene has no page type and so depends on that
    // flag.
    const isAlwaysDark = pageType === HomePageType.Road || (!pageSchema.value.immersiveNavbar && pageType !== HomePageType.Home)
    statusBarTheme.value = isWhiteThemColor.value && !forceDark && !isAlwaysDark ? 'light' : 'dark'
  }

  function show(record?: DecorationPageRecord) {
    const next = record && readProject(record)
    // A record that is missing or yields no project leaves the present layout in place.
    if (!next) return
    project.value = next
    // `statusBarTheme` is a plain ref, not a computed, so it has to be set again after each change
    // of project.
    setNavigationBarColor()
  }

  async function loadDataSource(source: { homePageType?: HomePageType; specialPageParams?: SpecialPageParams }) {
    // Set before the first await, because `show` reads it through `setNavigationBarColor`.
    pageType = source.homePageType
    if (pageType !== undefined) return show(await queryHomeDecoration(pageType))
    const { id, scene } = source.specialPageParams ?? {}
    // A scene wins over an id: when its lookup fails, nothing is loaded, even if an id was given
    // too.
    const pageId = scene ? (await queryQrSceneParams(scene).catch(() => undefined))?.id : id
    if (pageId) show(await getDecorationPage(pageId))
  }

  if (renovationDetail) watch(renovationDetail, show)

  const store = useRenovationStore()
  const { scrollToViewItem } = useRenovationRefs()
  const setStickyViewTop = (stickyViewTop: number) => store.setPageInfo({ stickyViewTop })
  const setStickyViewportTop = (stickyViewportTop: number) => store.setPageInfo({ stickyViewportTop })

  let isShown = false
  const resetPageInfo = () => store.setPageInfo({ stickyViewTop: 0, stickyViewportTop: 0 })
  onShow(() => {
    isShown = true
    resetPageInfo()
  })
  const leave = () => {
    // While this is false, the watcher below doesn't take the reset to 0 for a request to scroll.
    isShown = false
    store.setScrollToViewItem(0)
    resetPageInfo()
  }
  onHide(leave)
  onUnload(leave)

  // Widgets ask for a distance; its random fraction makes a repeated request a new one.
  watch(scrollToViewItem, (distance) => {
    // The distance counts from the last reported position: at 300, a request for -120 scrolls to
    // 180.
    if (isShown) scrollTop.value = currentScrollTop.value + Number(distance)
  })

  const { emit } = usePageScrollEvents()
  return {
    project,
    pageSchema,
    scrollTop,
    currentScrollTop,
    isWhiteThemColor,
    statusBarTheme,
    loadDataSource,
    onScroll(scroll: { scrollTop: number }) {
      currentScrollTop.value = scroll.scrollTop
      emit('scroll', scroll)
    },
    onScrollToLower: () => emit('reachBottom'),
    setStickyViewTop,
    setStickyViewportTop,
    setNavigationBarColor,
  }
}
