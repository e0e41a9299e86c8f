import type { DecorationJumpData } from '@/core/service/jump-page/decoration-targets'

export const SwiperLayoutType = { Normal: 0, BothPadding: 1, PaddingRight: 2, Thumbnail: 3 } as const
export const SwiperAnimationType = { fade: 'fade', slide: 'slide' } as const

export interface SwiperItem {
  coverUrl?: string
  thumbImg?: string
  jumpData?: DecorationJumpData
}

/** Operators count in seconds; no number means one. */
export const slideInterval = (seconds?: number) => (Number(seconds) || 1) * 1000

export const presentItems = <T>(items?: readonly (T | null)[]): T[] => (items ?? []).filter((item): item is T => Boolean(item))

/** How far the page has pushed the header pictures out of focus, in px; nothing where the blur stays as it is. */
export const headerBlur = (scrollTop: number): number | undefined =>
  scrollTop >= 1000 ? undefined : scrollTop > 5 ? Math.ceil((scrollTop - 10) / 6) : 0

/** Where the column of thumbnails scrolls to, in px. */
export const thumbnailOffset = (index: number, columnHeight: number) => Math.max(0, index * (40 + 2 * 16) - columnHeight)
