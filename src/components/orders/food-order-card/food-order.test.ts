/*
 * Checks status and text together: 800 ms left to pay counts as cancelled, 5000 ms or no time does
 * not, and a refund has only a text.
 */
import { expect, it } from 'vitest'
import { foodOrderStatus, foodOrderStatusText } from './food-order'

it.each([
  ['whose time is up', { orderStatus: 100, creditTime: 800 }, 101, '已取消'],
  ['with time left', { orderStatus: 100, creditTime: 5000 }, 100, '待付款'],
  ['without a time', { orderStatus: 100 }, 100, '待付款'],
  ['that is given back', { salesStatus: 201 }, undefined, '退款中'],
])('an order %s', (_, order, status, text) => {
  expect([foodOrderStatus(order), foodOrderStatusText(order)]).toEqual([status, text])
})
