/*
 * Draws the share poster of a finished activity and gives back the path of the picture. Places and
 * sizes are absolute numbers within 702 by 1129, so a change to the size or to one element means
 * adjusting its neighbours by hand.
 */
import { drawPoster } from '@/platform/device/poster'
import { apiPrefixes } from '@/core/config'

/** What stands on the poster of a finished activity. */
export interface PosterInfo {
  avatar?: string
  nickName?: string
  activityName?: string
  /** "HH:mm:ss" */
  time: string
  /** "YYYY-MM-DD" */
  finishTime: string
}

export const [posterWidth, posterHeight] = [702, 1129]

/**
 * Counted in UTF-16 units: a name of 14 stays whole, one of 15 keeps its first 14 and gets an
 * ellipsis.
 */
const longestName = 14
const grey = 'rgba(0,0,0,0.45)'

/** The path of the finished picture. */
export async function drawAchievement({ avatar, nickName = '', activityName = '', time, finishTime }: PosterInfo): Promise<string> {
  const art = (name: string) => `${apiPrefixes.obs}/${name}.png`
  const name = activityName.length > longestName ? `${activityName.slice(0, longestName)}…` : activityName
  // A radius of half the side makes a picture round: 56 for 112, 83.5 for 167. The avatar falls
  // back with ||, so an empty string gets the stock picture as well.
  const { path } = await drawPoster({
    name: '徒步成就',
    width: posterWidth,
    height: posterHeight,
    scale: 2,
    partly: true,
    pictures: [
      { src: art('trekla/poster-bg'), x: 0, y: 0, width: posterWidth, height: posterHeight },
      { src: avatar || art('mine/member-bg'), x: 24, y: 24, width: 112, height: 112, radius: 56 },
      { src: art('trekla/img-share'), x: 24, y: 217, width: 654, height: 723 },
      { src: art('trekla/mc-trekla'), x: 511, y: 950, width: 167, height: 167, radius: 83.5 },
    ],
    texts: [
      { text: nickName, x: 156, y: 47, size: 32 },
      { text: 'Trekla·山地户外徒步旅行', x: 156, y: 96, size: 24, color: grey },
      { text: name, x: 24, y: 980, size: 32 },
      { text: `用时：${time}`, x: 24, y: 1033, size: 24 },
      { text: `完成日期：${finishTime}`, x: 24, y: 1069, size: 24 },
    ],
  })
  return path
}
