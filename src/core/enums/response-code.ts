import { makeEnum, type EnumValue } from './make-enum'
import { byCode, type ByCode } from './tables'

/** Result codes of the services: numbers stand in `code`, texts in `errorCode`; compare type and value. */
export const ResponseCode = makeEnum({
  success: 200,
  /** No failure to the user: its message is not shown. */
  notUser: 204,
  empty: 404,
  sysError: '-1',
  noBind: 400103,
  /** Too many real-name submissions today. */
  realTimesLimitCode: 5100,
  /** Real-name check failed, another method may succeed; of a traveller: exists already. */
  switchChannelsCode: 5103,
  /** The identity belongs to another account. */
  switchOtherChannelsCode: 5102,
  /** Would replace the identity data on file: ask, then submit again with `coverTwoElement`. */
  inconsistentWithHasAuthUser: 2070,
  /** The server's own message is for the user. */
  serviceCustomInfoCode: 6000,
  realAuthDefault: 'realAuthDefault',
  /** The list of travellers or addresses is full. */
  addGuestLimitCode: 8089001,
  /** Despite its name the success of `errorCode`. */
  errorCode: '00000',
  refundChange: '00019',
  payErrorCode: '50022',
  payTouristErrorCode: '50023',
  /** An open order of this product must be written off first. */
  needWriteOff: '50025',
  /** Linked orders prevent the refund. */
  nonRefundable: '50026',
  /** Another product must be bought first. */
  needBuyPro: '50027',
  specailCerCode: 5106,
  specailCerRemoveCode: 5107,
  specailCerContinueCode: 6001,
  memberErrorCode: '00000',
  /** The user has no travel agency. */
  vartoNotUser: 201,
  /** The person manages the agency already. */
  isTravelAgencyAdmin: 101003,
  /** No refunds during the daily settlement, 23:55 to 00:05. */
  isSettlementTime: '20073',
  userRefundPreCheckFail: 20111,
  hotelGoodsInvalid: 50121,
  activityInvalid: 501001,
  /** An uploaded picture was refused for its content. */
  contentreviewFailed: 217110002,
})
export type ResponseCode = EnumValue<typeof ResponseCode>

export const realNameErrorTexts: ByCode & { readonly unknown: string } = Object.freeze({
  [ResponseCode.realTimesLimitCode]: '提交次数已超过今天上限，请明日再来',
  [ResponseCode.switchChannelsCode]: '实名认证不通过，您可切换其他认证方式',
  [ResponseCode.switchOtherChannelsCode]:
    '您的身份信息已被其他账户认证，请切换实名绑定的对应账户继续使用，若非本人认证绑定请尽快联系平台处理！',
  [ResponseCode.inconsistentWithHasAuthUser]: '您的本次提交三要素的认证信息将替换原二要素认证信息，确定提交吗？',
  [ResponseCode.realAuthDefault]: '实名认证不通过，请检查信息后重新完成认证',
  /** For any failure that comes without a message. */
  unknown: '未知错误',
})

/** Why a visitor may not buy at half price, by reason code. */
export const halfPriceErrorTexts = byCode({
  6001: '暂无五折商品购买资格。',
  6002: '购买资格不在【生效中】',
  6003: '购买资格不在【生效中】',
  6004: '购买资格不在【生效中】',
  6005: '已购买过当前五折商品。每个游客在活动期间，相同五折商品仅可购买一次。',
  6008: '已购买过当前五折商品。每个游客在活动期间，相同五折商品仅可购买一次。',
})

/** Toast texts by a fragment of the failure's message; a failure that is not listed shows nothing. */
export const networkErrorTexts = byCode({})
