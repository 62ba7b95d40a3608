import type { Transaction } from '#/data/records'
import { loadTexts } from '#/i18n/translate'

import { blockOf, textsOf } from './texts'

beforeAll(() => loadTexts('en'))

type Case = [Partial<Transaction>, string | undefined, string, RegExp]

test.each<Case>([
  [
    { type: 'Credit', status: 'Pending', amount: 120 },
    'moved',
    'Funds has been added',
    /Congrats, this credit/,
  ],
  [{ type: 'Withdrawal', status: 'Processing', amount: 300 }, 'moved', 'Transfer from wallet', /1-3 working/],
  [{ type: 'Withdrawal', status: 'Failed', amount: 300 }, 'ended', 'Failed transfer', /has failed/],
  [{ type: 'Credit', status: 'Failed', amount: 10 }, 'ended', 'Credit Failed', /Credit Failed/],
  [{ type: 'Deposit', status: 'Canceled', amount: 10 }, 'ended', 'Deposit Canceled', /Deposit Canceled/],
  [{ type: 'Deposit', status: 'Success', amount: 100 }, 'deposit', 'Credit has been added', /^$/],
  [{ type: 'Credit', status: 'Success', amount: 0 }, undefined, 'Funds has been added', /./],
  [{ type: 'Credit', status: 'Success', amount: -50 }, 'penalty', 'Penalty Fee', /penalized/],
  [
    { type: 'Credit', status: 'Success', amount: -50, metadata: { creditType: 'Payout' } },
    'penalty',
    'Penalty Fee',
    /ship your device/,
  ],
  [
    { type: 'Credit', status: 'Success', amount: 200, metadata: { creditType: 'Refund' } },
    'moved',
    'You have been refunded',
    /refunded you/,
  ],
])('%j', (fields, block, title, message) => {
  const transaction = { id: 't', createdAt: '', orderId: '', ...fields } as Transaction
  expect(blockOf(transaction)).toBe(block)
  const texts = textsOf(transaction, '99.5 SAR')
  expect(texts.title[0]).toContain(title)
  expect(texts.message).toMatch(message)
})
