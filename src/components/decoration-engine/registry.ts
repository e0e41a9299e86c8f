/*
 * Supplies the default settings of each widget kind, looked up first by library and then by widget
 * name. Small constants hold the settings that several kinds have in common, the kinds are built
 * from them, and the finished table is filed under the official library's name. A schema comes in
 * through defaultProps, which walks both levels and falls back to an empty object. The objects are
 * built once when the module loads and handed out without copying, so whoever merges them with a
 * layout's own settings must not write into them.
 */
import type { WidgetSchema } from './model'

/** Kind of widget to its title and default settings; a layout carries only what differs. */
export interface WidgetKind {
  title: string
  props: Record<string, unknown>
}

/**
 * The name is also the registry key, so a schema's reference name has to match it to the letter,
 * or its widgets get no defaults.
 */
export const officialMaterial = { name: 'Official', title: '官方物料', description: '官方物料', version: '1.0.0' }

/**
 * Spread into the pop-up's data, but elsewhere put in as the object itself: the hot area, text
 * navigation, real-name check and floating widget all point to this one object.
 */
const onlyShow = { jumpType: 'decoration_jump_none' }
/**
 * The types here are the string '1', while tabHeight and tabType below use the number 1. A strict
 * comparison has to use the right one.
 */
const plainTabs = { tabTitleProps: { type: '1' }, tabNormalColor: { type: '1', textColor: '' }, tabSelectColor: { type: '1', textColor: '' } }
/**
 * Spreading copies only the top level, so the three tab kinds built from this share one tabItems
 * array and one tabHeight object. Pushing into one kind's default list would fill the others too.
 */
const tabs = { tabType: 1, tabHeight: { type: 1 }, tabItems: [], ...plainTabs, topUp: true }
/**
 * Brings the two colours only, so the kinds that spread it state their own tabTitleProps.
 */
const greyTabs = { tabNormalColor: { textColor: '#6e6e6e', type: '1' }, tabSelectColor: { textColor: '#252525', type: '1' } }
const goods = { showTitle: 1, title: '', displayLocation: 3, icon: '', goodsNameLines: 1, isShowDescription: true, isShowProductTag: true }

/**
 * Keys are compared exactly, also the lower-case commodity. An entry here gives defaults but
 * doesn't make a kind drawable: ActivityLive and Journey have no component in builtInWidgets. The
 * other way round, RouteHotArea and HotelVideo are drawn but get an empty object from here.
 */
const official: Record<string, WidgetKind> = {
  ActivityLive: { title: '活动日历+视频/直播', props: { displayLocation: 1 } },
  AnchorPointTabs: { title: '锚点tab', props: tabs },
  commodity: { title: '商品', props: { ...goods, commodityList: [] } },
  Swiper: {
    title: '轮播图',
    props: {
      swipType: 0,
      topUp: false,
      interval: 2,
      swipSize: { width: 750, height: 440 },
      swipData: [],
      isStatic: false,
      animationType: 'slide',
    },
  },
  Grid: {
    title: '栅栏导航',
    props: {
      textModel: 0,
      countPerLine: 5,
      xSpace: 8,
      ySpace: 8,
      arrangeModel: 0,
      list: [],
      isShowDot: true,
      showTitleSetting: false,
      itemFontWeight: 500,
      itemTextAlign: 'center',
      itemFontSize: 14,
      itemTextIndent: 0,
      itemTextColor: '#2a2a2a',
    },
  },
  HotArea: { title: '热区', props: { hotData: [{ x: 0, y: 0, width: 0, height: 0, jumpData: onlyShow }] } },
  HotRecommend: { title: '热门推荐', props: { ...goods, activityList: [], tabTitleProps: { type: '1' }, ...greyTabs, fontSize: 14 } },
  Journey: { title: '我的行程', props: { icon: '' } },
  NavText: { title: '文本导航', props: { content: '', jumpData: onlyShow } },
  Notice: { title: '通知', props: { icon: '' } },
  PageTabs: { title: '页面Tabs', props: { ...tabs, fontSize: 14 } },
  PictureEvent: { title: '活动图片', props: { countPerLine: 5, xSpace: 8, ySpace: 8, imgHeight: 300, arrangeModel: 0, list: [] } },
  PopView: {
    title: '弹窗',
    props: {
      popData: {
        id: '',
        bgImageUrl: '',
        popupFrequency: 1,
        jumpTarget: '',
        ...onlyShow,
        availableStartTime: '',
        availableEndTime: '',
        popupTargetType: 1,
        newUserRegisterTime: '',
      },
    },
  },
  ProjectLibrary: { title: '项目库', props: { year: '', season: undefined, projectTagId: '', cityCode: '', countyCode: '' } },
  Rank: { title: '排行榜', props: { title: '', subTitle: '', iconUrl: '', displayStyle: 'normal', list: [] } },
  Strategy: {
    title: '瀑布流',
    props: {
      showType: 1,
      showTitle: 2,
      title: '',
      icon: '',
      type: 1,
      tabTitleProps: { use: false, type: '1' },
      tabNormalColor: { type: '1' },
      tabSelectColor: { type: '1' },
      tabList: [],
      labelUse: false,
      labels: [],
      swipSetting: { swipUse: false, swipHeight: 338, interval: 2, isStatic: false, swipData: [] },
      hideUnderline: true,
    },
  },
  TextArea: { title: '文本', props: { content: '' } },
  Title: { title: '标题', props: { content: '' } },
  SwiperCombine: {
    title: '组合轮播图',
    props: {
      combineType: 0,
      interval: 2,
      swipSize: { width: 750, height: 440 },
      combineSize: { width: 750, height: 338 },
      swipData: [],
      imgData: {},
      isStatic: false,
      animationType: 'slide',
      flexSetting: { leftFlex: 300, rightFlex: 430 },
      leftRightSpace: 0,
    },
  },
  ProductShowcase: {
    title: '商品橱窗',
    props: {
      multilineSetting: 1,
      isShowTab: '1',
      goodsList: [],
      fontSize: 14,
      tabItems: [],
      goodsImgSize: { width: 133, height: 133 },
      tabTitleProps: { type: '1', spacing: 0 },
      ...greyTabs,
      hideUnderline: true,
      isShowAllBtn: false,
    },
  },
  PopRaffle: { title: '抽奖弹窗', props: {} },
  CouponWallet: {
    title: '券包',
    props: {
      isShowTab: 1,
      multilineSetting: 1,
      tabType: 1,
      tabHeight: { type: 1 },
      tabItems: [],
      ...plainTabs,
      btnTextProps: { type: '1', textColor: '' },
      componentBgImage: '',
      btnBgImage: '',
      maskBgImage: '',
      tabNormalBgColor: 'rgba(255,255,255,0.60)',
      tabSelectBgColor: '#FFFFFF',
      pillsBorderRadius: 4,
      paddingItem: '6px 12px',
      pills: true,
      hideUnderline: true,
      fontSize: 12,
      goodsList: [],
    },
  },
  SwiperTabs: { title: '页面Tabs', props: { ...tabs, fontSize: 14 } },
  RealName: {
    title: '实名校验',
    props: { width: 750, height: 240, realNameType: 0, unverifiedImg: '', verifiedImg: '', jumpData: onlyShow },
  },
  Suspend: {
    title: '悬浮',
    props: { width: 128, height: 128, postiton: 'left', leftOffsetTop: 10, rightOffsetTop: 10, backgroundImg: '', jumpData: onlyShow },
  },
}

/** Library to its kinds. */
export const widgetSchemaRegistry: Record<string, Record<string, WidgetKind> | undefined> = { [officialMaterial.name]: official }

/**
 * A missing reference, an unknown library and an unknown name all end in the empty object, so
 * callers need no check. An official Suspend yields the entry with width 128; the same schema
 * without its reference yields nothing.
 */
export const defaultProps = ({ reference, name }: WidgetSchema): Record<string, unknown> =>
  widgetSchemaRegistry[reference?.name ?? '']?.[name]?.props ?? {}
