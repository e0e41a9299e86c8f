import type { ModalOptions } from '@/platform/feedback'
import { BusinessType } from '@/core/enums/business-type'
import { EnjoyProductType } from '@/core/enums/enjoy'
import type { Id } from '@/core/service/jump-page/detail-pages'
import { jumpToProductDetail } from '@/core/service/jump-page/products'
import { requireSignIn } from '@/core/service/auth/require-sign-in'

/** The cinemas of a film on the partner's site, which sells to users alone. */
export function openFilm(thirdMovieId: Id | undefined, prompt?: ModalOptions): void {
  if (!requireSignIn(prompt) || !thirdMovieId) return
  void jumpToProductDetail(thirdMovieId, BusinessType.Entertainment, '', { type: EnjoyProductType.Movie })
}
