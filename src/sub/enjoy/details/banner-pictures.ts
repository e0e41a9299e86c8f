import type { EnjoyFile } from '@/core/apis/enjoy/activities'
import { buildObsImageUrl } from '@/core/utils/storage-image'

export const bannerPictures = (files: readonly EnjoyFile[] = []) =>
  files.flatMap(({ fileKey }) => (fileKey ? buildObsImageUrl(fileKey, { w: 750, h: 750, m: 'mfit' }) : []))
