import type { OrderStatus } from '#/data/records'

import { stepsOf } from './steps'

const none = [false, false, false, false]

test.each<[OrderStatus, boolean[] | undefined, string]>([
  ['new-order', none, 'inProgress pending pending pending pending'],
  ['to-confirm-availability', undefined, 'inProgress pending pending pending pending'],
  ['confirmed-availability', none, 'done inProgress pending pending pending'],
  ['awaiting-courier-to-pickup', none, 'done inProgress pending pending pending'],
  ['ready-to-ship', [true, true, true, true], 'done inProgress done done done'],
  ['backlog-awaiting-seller-to-ship', none, 'done inProgress pending pending pending'],
  ['in-transit', [true, false, false, false], 'done done inProgress pending pending'],
  ['item-delivered', [true, true, false, false], 'done done done inProgress pending'],
  ['payout-to-seller', [true, true, true, false], 'done done done done pending'],
  ['transferred', [true, true, true, true], 'done done done done done'],
  ['transferred', [], 'done done done done done'],
  ['transferred', undefined, 'done done done done done'],
])('%s with %j', (statusName, trackingStepsFlag, states) => {
  expect(Object.values(stepsOf({ statusName, trackingStepsFlag })).join(' ')).toBe(states)
})
