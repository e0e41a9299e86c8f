import { readPicture } from '@/platform/device/files'
import { shareCard, type ShareCard } from '@/platform/device/share'
import { showToast } from '@/platform/feedback'
import { askShareContent } from '@/platform/pages'
import { apiPrefixes } from '@/core/config'
import { appConstants } from '@/core/config/app-constants'
import { ImageProcessMode } from '@/core/enums/media'
import { imageProcessSuffix } from '@/core/utils/storage-image'

export type ShareOptions = Partial<Omit<ShareCard, 'miniProgram'>> & { miniProgram?: Partial<ShareCard['miniProgram']> }

const logo = `${apiPrefixes.obs}/common/logo.png`
const processing = '?x-image-process=image'

/** The storage makes small pictures; what the app drew itself goes along as it is. */
async function thumbnailOf(address: string): Promise<string> {
  if (address.startsWith('blob:')) return readPicture(address).catch(() => logo)
  const [picture = logo] = address.split(processing)
  return picture + imageProcessSuffix({ imgUrl: picture, w: 120, h: 120 }, ImageProcessMode.m_fill)
}

/** Sends a card of the mini-program to a WeChat chat; what the options leave out is the app's own. Answers whether it went. */
export async function shareToWeChat({ miniProgram, imageUrl, title, ...options }: ShareOptions = {}): Promise<boolean> {
  const card: ShareCard = {
    provider: 'weixin',
    scene: 'WXSceneSession',
    type: 5,
    ...options,
    title: title || 'Varnelo',
    imageUrl: await thumbnailOf(imageUrl || logo),
    miniProgram: {
      id: appConstants.wx.originalId,
      path: '/pages/index/index',
      type: appConstants.env === 'prod' ? 0 : 2,
      webUrl: `${apiPrefixes.varneloH5WebDomain}pages/down/index`,
      ...miniProgram,
    },
  }
  return shareCard(card).then(
    () => true,
    (error: Error) => {
      // Giving up is the user's own doing; WeChat and browsers each say so in their way.
      if (error.name === 'AbortError' || error.message.includes('cancel')) return false
      console.warn('share failed', error)
      showToast('分享失败')
      return false
    },
  )
}

/** Shares the page on top as it wants to be shared. */
export function sharePage(): Promise<boolean> {
  const { path, ...content } = askShareContent()
  return shareToWeChat({ ...content, miniProgram: path ? { path } : undefined })
}
