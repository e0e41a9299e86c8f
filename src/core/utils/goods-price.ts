import { NoPriceText } from '@/core/enums/coupon'

const noPriceTexts: readonly string[] = [NoPriceText.ZeroPrice, NoPriceText.UnitZeroPrice, NoPriceText.NoPrice]

/** Whether a price text of a listing stands for a price that is missing. */
export const isEmptyGoodsMinPriceText = (text: string | number = '') => noPriceTexts.includes(String(text))
