import { DeviceEventEmitter } from 'react-native'

import { config } from './config'
import type { CardAnswer, CardModule, TransactionStatus } from './hyperpay'

const pageOf = (checkoutID: string) => `${config.DEFAULT_URL}pay/${encodeURIComponent(checkoutID)}`

/** Tells the marketplace what came of a payment, never the card. Its own word counts: the device may be sold. */
async function settle(checkoutID: string, outcome: 'paid' | 'refused', amount?: number) {
  const reply = await fetch(pageOf(checkoutID), {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ outcome, amount }),
  })
  return ((await reply.json()) as { outcome?: string }).outcome !== 'Refused'
}

async function charge(checkoutID: string): Promise<CardAnswer> {
  if (!(await settle(checkoutID, 'paid'))) return { status: 'declined' }
  const event: TransactionStatus = { status: 'completed' }
  setTimeout(() => DeviceEventEmitter.emit('transactionStatus', event))
  return { status: 'completed' }
}

/** Test cards by their last four digits; every other card is charged at once. docs/marketplace.md lists them. */
const TEST_CARDS: Partial<Record<string, (checkoutID: string) => Promise<CardAnswer>>> = {
  '0002': async (checkoutID) => ({ status: 'pending', redirectURL: pageOf(checkoutID) }),
  '0003': async (checkoutID) => {
    await settle(checkoutID, 'refused')
    return { status: 'declined' }
  },
  '0004': () => new Promise(() => {}),
}

/** Stands in for the card gateway on builds without its module. */
export const localCards: CardModule = {
  transactionPayment: ({ checkoutID, cardNumber }) =>
    (TEST_CARDS[cardNumber.slice(-4)] ?? charge)(checkoutID),
  applepayPayment: async ({ checkoutID, amount }) =>
    (await settle(checkoutID, 'paid', amount)) ? { status: 'completed' } : null,
}
