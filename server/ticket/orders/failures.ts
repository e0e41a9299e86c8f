/*
 * Describes why an order failed after it was placed, in the shape the app needs for its next step.
 * The product's trouble picks an entry, which builds the answer from the order; isRefused tells
 * whether the order fails at all, failureOf what to say about it.
 */
import { AppealRedirectType, NextStepMethod } from '../../../src/core/enums/scenic-order'
import type { Trouble } from '../product'
import type { TicketOrder } from './line'

const offersPage = '/pages/index/special?id=2015612196218281986'
const activityInfo = { activityUrl: offersPage, activityName: '票根半价游贵州' }

/** Why the ticket system turns an order down after it was placed, by what is wrong with the goods. */
const failures: Partial<Record<Trouble, (order: TicketOrder) => object>> = {
  soldOut: () => ({ message: '手慢了，所选日期的门票刚刚售罄', nextStepMethod: NextStepMethod.return }),
  dearer: () => ({ message: '商品价格已变更，请返回后重新下单', nextStepMethod: NextStepMethod.return }),
  // Only the first visitor's card and name go into the appeal, even if the order has several.
  appeal: ({ request }) => ({
    message: '身份证归属地不符合购票条件，可提交申诉',
    redirectType: AppealRedirectType.appealing,
    certificateInfoListDTO: {
      type: '1001',
      cardNo: request.orderPersonList[0]?.cardId,
      name: request.orderPersonList[0]?.name,
    },
  }),
  wallet: () => ({
    message: '当前商品需使用票根兑换购买资格。\n领取票根后，可在活动页面选择本商品。',
    nextStepMethod: NextStepMethod.redirect,
    activityPermissionUseDTO: { activityInfo, result: [] },
  }),
  // One result per visitor: the first gets a single reason, each further one gets two, so lists of
  // both lengths occur.
  halfPrice: ({ request }) => ({
    message: '游客暂无半价购买资格',
    nextStepMethod: NextStepMethod.redirect_frontend,
    activityPermissionUseDTO: {
      activityInfo,
      result: request.orderPersonList.map(({ name }, at) => ({
        ownerName: name,
        failReasons: at === 0 ? [{ code: '6001' }] : [{ code: '6002' }, { code: '6005' }],
      })),
    },
  }),
}

/**
 * Undefined for goods without trouble and for troubles that have no entry, such as bankRefuses,
 * which strikes at the cashier instead. Such orders are not refused here.
 */
const failureFor = ({ product }: TicketOrder) => product.trouble && failures[product.trouble]

/** A price that has changed refuses the orders at the old one alone. */
export const isRefused = (order: TicketOrder) =>
  Boolean(failureFor(order)) && (order.product.trouble !== 'dearer' || order.isOutdated === true)

export const failureOf = (order: TicketOrder) => failureFor(order)?.(order) ?? { message: '下单失败，请稍后重试' }
