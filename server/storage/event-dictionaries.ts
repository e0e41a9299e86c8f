/**
 * Builds the JSON dictionaries in which each tracked event name finds its id, code and segment.
 * The table of areas holds the bare names with the numbers that an area's events share. At load,
 * every area becomes one file, keyed by the path under which storage serves it. An area without
 * events still gets its file, with an empty object.
 */
interface Area {
  busSegment: number
  module: number
  /**
   * Order matters, since an event's id is its place in this list. Add new names at the end, or the
   * ids after them shift.
   */
  events: string[]
}

/**
 * Spares the repeated prefix: 弹窗组件 becomes 点击-装修页-弹窗组件.
 */
const decorated = (...widgets: string[]) => widgets.map((widget) => `点击-装修页-${widget}`)

/** The events that operators count, by the folder of their area. */
const areas: Record<string, Area> = {
  home: {
    busSegment: 0,
    module: 0,
    events: ['转发-首页-分享朋友', '转发-首页-分享朋友圈', '点击-Tilo-智慧客服', '搜索页-点击-搜索', '搜索页-点击-语音搜索'],
  },
  renovation: {
    busSegment: 0,
    module: 0,
    events: decorated(
      '文本导航组件',
      '弹窗组件',
      '热区组件',
      '通知组件',
      'tab组件',
      '锚点tab组件',
      '页面tab组件',
      '商品组件',
      '排行榜组件',
      '栅格导航组件',
      '活动图片组件',
      '轮播图组件',
      '项目库组件-tab',
      '项目库组件-内容',
      '热门入住地组件-tab',
    ),
  },
  mine: { busSegment: 0, module: 0, events: ['点击-设置-账户与安全-账户安全-绑定手机号-更换手机号'] },
  message: { busSegment: 0, module: 0, events: [] },
  footprint: { busSegment: 0, module: 0, events: ['点击-活动足迹-添加足迹-搜索结果'] },
  pay: { busSegment: 0, module: 0, events: ['点击-去支付'] },
  ticket: { busSegment: 1, module: 1, events: [] },
  destination: { busSegment: 1, module: 1, events: [] },
  hotel: {
    busSegment: 2,
    module: 1,
    events: ['点击-首页-定位', '点击-首页-选择城市', '点击-首页-关键字搜索', '点击-首页-查询民宿/酒店', '点击-视频组件-广告图'],
  },
  road: {
    busSegment: 3,
    module: 1,
    events: ['点击-tab-首页', '点击-tab-我的订单', '点击-视频组件-广告图', '转发-商品详情页-分享', '转发-店铺页-分享'],
  },
  'smart-route': {
    busSegment: 3,
    module: 1,
    events: [
      '点击-首页-去规划',
      '点击-选择时间地点-游玩天数',
      '点击-选择时间地点-游玩地点',
      '点击-选择感兴趣的内容-游玩喜好',
      '点击-路线生成-添加',
      '点击-路线生成-保存',
    ],
  },
  food: { busSegment: 5, module: 1, events: ['转发-分享朋友'] },
  enjoy: { busSegment: 7, module: 1, events: ['转发-活动详情页-分享', '转发-场馆详情页-分享'] },
  strategy: { busSegment: 8, module: 1, events: ['转发-攻略详情-分享朋友', '转发-攻略详情-分享朋友圈'] },
}

/**
 * The second event of home gets the id home-2. Only names that start with 转发 count as share; all
 * others are click, even 搜索页-点击-搜索. Names are the keys, so within one area a repeated name would
 * keep only its last entry.
 */
const dictionary = (area: string, { busSegment, module, events }: Area) =>
  Object.fromEntries(
    events.map((name, at) => [
      name,
      {
        $event_id: `${area}-${at + 1}`,
        $event_code: name.startsWith('转发') ? 'share' : 'click',
        $busSegment: busSegment,
        $module: module,
        $title: name,
      },
    ]),
  )

/** By their paths on storage. */
export const eventDictionaries = Object.fromEntries(
  Object.entries(areas).map(([area, events]) => [
    `/quillor-travel/miniprogram/common/configs/bury-point/${area}/enum.common.json`,
    dictionary(area, events),
  ]),
)
