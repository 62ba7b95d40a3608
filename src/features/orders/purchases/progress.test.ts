/*
 * Checks what the buyer is shown for an order's status: the text, the steps and the message.
 * STAGES lists the expected results with the statuses that share them, and valuesOf turns the
 * steps into a short string to compare. The other tests cover unknown statuses, the effect of a
 * delivery and the change of language.
 */
import { loadTexts } from '#/i18n/translate'

import { closedBidSteps, getProgressByStatus } from './progress'
import { saleStatusText } from '../shared/saleStatusText'

// The last test loads Arabic, so English is loaded again before each test rather than once.
beforeEach(() => loadTexts('en'))

/**
 * Done steps stand in brackets: two done of four read "[✓] [✓] 3 4". No steps give an empty
 * string.
 */
const valuesOf = (status: string, isDelivered = false) =>
  getProgressByStatus(status, isDelivered)
    .progress.map(({ statusValue, selected }) => (selected ? `[${statusValue}]` : statusValue))
    .join(' ')

/** Each status as the server spells it, with what the buyer sees of it. */
const STAGES: [text: string, steps: string, message: RegExp | null, ...statuses: string[]][] = [
  ['Awaiting confirmation', '1 2 3 4', /48 hours, you will be/, 'new-order', 'to-confirm-availability'],
  [
    'Confirmed by seller',
    '[✓] 2 3 4',
    /will issue the shipping label/,
    'confirmed-label-to-be-sent',
    'confirmed-arranging-pickup',
  ],
  [
    'Shipping Label issued',
    '[✓] [✓] 3 4',
    /label was issued/,
    'ready-to-ship',
    'awaiting-seller-to-ship',
    'awaiting-courier-to-pickup',
    'confirmed-availability',
    'backlog-awaiting-seller-to-ship',
    'backlog-awaiting-courier-to-pickup',
  ],
  ['Order shipped', '[✓] [✓] [✓] 4', /on its way/, 'picked-up', 'in-transit', 'Backlog - In-transit'],
  ['Delivered', '[✓] [✓] [✓] [✓]', /raise a dispute/, 'item-delivered'],
  [
    'Delivered',
    '[✓] [✓] [✓] [✓]',
    null,
    'payout-to-seller',
    'transferred',
    'delivered-velmo-product',
    'Backlog - Payout',
    'restricted',
    'returned',
    'invalid-dispute',
  ],
  ['Disputed', '[✓] [✓] [✓] 4', null, 'disputed'],
  ['Seller did not confirm', '[X] 2', /bank information for a swift refund/, 'confirmed-unavailability'],
  [
    'Refund',
    '',
    /^{"messageBody":.*swiftly refund your money/,
    'refund-to-buyer',
    'Backlog - Refund',
    'buyer-withdraw',
    'refund-hold',
    'valid-dispute',
    'return-label-sent',
    'return-in-transit',
  ],
  ['Refunded', '', null, 'refunded', 'Dispute closed and returned to VELMO'],
]

// The pattern of the refund row is tied to the start of the JSON, which shows that messageBody
// comes first with no banner or header before it.
test.each(STAGES)('%s, %s', (text, steps, message, ...statuses) => {
  for (const status of statuses) {
    const progress = getProgressByStatus(status)
    // The status is compared with itself so that a failure names the one that broke, as a row can
    // cover several.
    expect([status, progress.displayStatus, valuesOf(status)]).toEqual([status, text, steps])
    if (message) expect(JSON.stringify(progress.message)).toMatch(message)
    else expect(progress.message).toEqual({})
    // A row that starts with a bare 1 has nothing done, and just then the first step must be
    // marked initial.
    const isNew = steps.startsWith('1')
    expect(progress.progress.map(({ initial }) => Boolean(initial))).toEqual(
      progress.progress.map((_, index) => isNew && index === 0),
    )
  }
})

test('a status that this version doesn’t know shows nothing', () => {
  // Spelling must match exactly: "backlog - in-transit" differs from a known status just by its
  // capitals. "constructor" is a name that plain objects inherit, so a lookup must not take it for
  // an entry.
  for (const status of ['', 'Lost shipment', 'trade-in', 'backlog - in-transit', 'constructor'])
    expect(getProgressByStatus(status)).toEqual({ progress: [] })
  expect(saleStatusText('inspection-at-office')).toBe('No further details for this order')
})

// Without a delivery the same statuses give three ticks and a 4 for disputed, and no steps for the
// two refunds.
test.each([
  ['disputed', '[✓] [✓] [✓] [✓]'],
  ['refund-hold', '[✓] 2'],
  ['refunded', '[✓] [✓]'],
])('%s after the delivery', (status, steps) => {
  expect(valuesOf(status, true)).toBe(steps)
})

test('the texts follow the language, the signs in the circles don’t', () => {
  loadTexts('ar')
  expect(getProgressByStatus('in-transit').displayStatus).toBe('تم شحن الجهاز')
  expect(valuesOf('in-transit')).toBe('[✓] [✓] [✓] 4')
  // Both steps of a closed bid are done, but the first has its tick replaced by an X for the
  // refusal.
  expect(closedBidSteps().map(({ progressStatus, statusValue }) => [progressStatus, statusValue])).toEqual([
    ['تأكيد البائع', 'X'],
    ['تم إرجاع المبلغ إلى حسابك', '✓'],
  ])
})
