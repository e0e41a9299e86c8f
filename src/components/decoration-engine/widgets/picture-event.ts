import dayjs from 'dayjs'

export interface PictureEventItem {
  iconUrl?: string
  /** 1: another picture from each date on. */
  handoffByDate?: number
  iconUrlList?: ({ date?: string; url?: string } | null)[]
  /** The coupon activity that a tap claims. */
  couponItem?: { id?: string | number } | null
}

/** The picture of the newest date that has come, else the one without a date, else the item's own. */
export function pictureOn(now: Date, { iconUrl, handoffByDate, iconUrlList }: PictureEventItem): string | undefined {
  if (!handoffByDate) return iconUrl
  const dated = (iconUrlList ?? []).flatMap((entry) => (entry ? [{ url: entry.url, time: entry.date ? dayjs(entry.date).valueOf() : -Infinity }] : []))
  const begun = dated.filter(({ time }) => time <= now.getTime()).sort((a, b) => b.time - a.time)
  return begun[0]?.url ?? iconUrl
}
