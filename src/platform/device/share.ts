import { nativePhone } from './phone'

/** A card in a chat that opens a mini-program, or the web page where there is none. */
export interface ShareCard {
  provider: string
  scene: string
  type: number
  title: string
  /** An address; a data URL where the app made the picture. */
  imageUrl: string
  miniProgram: { id: string; path: string; type: number; webUrl: string }
}

export interface PhoneShare {
  /** Ids of the share services that are installed, "weixin" among them. */
  shareServices(): Promise<string[]>
  /** Rejects when the user gives up. */
  shareCard(card: ShareCard): Promise<void>
}

/** A browser shares the card's web page with whatever the user chooses. */
export async function shareCard(card: ShareCard): Promise<void> {
  const phone = nativePhone()
  if (phone) return phone.shareCard(card)
  if (!navigator.share) throw new Error('share:fail not supported')
  await navigator.share({ title: card.title, url: card.miniProgram.webUrl })
}
