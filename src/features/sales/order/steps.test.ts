/*
 * Checks how stepsOf turns a status and four tracking flags into the states of five steps, and
 * when workOf has a message about the next 24 hours. The statuses pass through the real meaningOf,
 * so a change to its entries can break these cases too.
 */
import { completeSoldOrderDetail } from '#/data/defaults'
import type { OrderStatus } from '#/data/records'

import { type Step, stepsOf } from './steps'
import { workOf } from './stepTexts'

const none = [false, false, false, false]
const all = [true, true, true, true]

// The states are joined in the order in which stepsOf returns its keys: availability, shipping,
// transit, delivery, sale. For "ready-to-ship" with all flags set, the status keeps shipping in
// progress, while the later steps follow their flags and are done.
test.each<[OrderStatus, boolean[], string]>([
  ['new-order', none, 'inProgress pending pending pending pending'],
  ['to-confirm-availability', all, 'inProgress pending pending pending pending'],
  ['confirmed-availability', none, 'done inProgress pending pending pending'],
  ['awaiting-courier-to-pickup', none, 'done inProgress pending pending pending'],
  ['ready-to-ship', all, 'done inProgress done done done'],
  ['backlog-awaiting-seller-to-ship', none, 'done inProgress pending pending pending'],
  ['in-transit', [true, false, false, false], 'done done inProgress pending pending'],
  ['item-delivered', [true, true, false, false], 'done done done inProgress pending'],
  ['payout-to-seller', [true, true, true, false], 'done done done done pending'],
  ['transferred', all, 'done done done done done'],
])('%s with %j', (statusName, trackingStepsFlag, states) => {
  expect(Object.values(stepsOf({ statusName, trackingStepsFlag })).join(' ')).toBe(states)
})

test('a sale without flags has no open step', () => {
  const open = completeSoldOrderDetail({
    statusName: 'transferred',
    trackingStepsFlag: [true, true, true, false],
  })
  // Flag 3 is false, so the step counts as in progress and is shown as pending.
  expect(stepsOf(open).sale).toBe('pending')
  expect(stepsOf(completeSoldOrderDetail({ statusName: 'transferred' })).sale).toBe('done')
})

test.each<[Step, OrderStatus, boolean]>([
  ['shipping', 'awaiting-courier-to-pickup', true],
  ['delivery', 'item-delivered', true],
  ['delivery', 'disputed', false],
  ['delivery', 'returned', false],
])('in the step "%s", %s speaks of the next 24 hours on the first day alone', (step, statusName, isSaid) => {
  // 23 and 25 hours lie on either side of the limit of one day.
  const messageAfter = (hours: number) =>
    workOf(step, { statusName, updatedAt: new Date(Date.now() - hours * 3_600_000).toISOString() })?.message
  expect([messageAfter(23), messageAfter(25)]).toEqual([isSaid ? expect.any(String) : undefined, undefined])
})
