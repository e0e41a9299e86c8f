/** What lists and forms say all over the app. */
const texts = {
  loading: '加载中...',
  noMore: '我也是有底线的~',
  noPrice: '暂无报价',
  noData: '暂无数据',
  empty: '暂无相关内容',
  agreement: '请阅读并勾选用户协议和隐私政策',
} as const

export type TextKey = keyof typeof texts

export const getText = (key: TextKey): string => texts[key] ?? 'unknown'

export const useTexts = () => texts
