import { DeviceEventEmitter, NativeEventEmitter, NativeModules } from 'react-native'

import { isProduction } from './config'
import { localCards } from './localCards'

export type CardRequest = {
  checkoutID: string
  paymentBrand: string
  cardNumber: string
  holderName: string
  expiryMonth: string // MM
  expiryYear: string // YYYY
  cvv: string
}

type ApplePayRequest = { checkoutID: string; amount: number; isBiddingEnabled: 'true' | 'false' }

/** "completed", "pending" while the bank asks the buyer on a page of its own, or another word for a failure. */
export type CardAnswer = { status: string; redirectURL?: string; message?: string }

/** What the module says by itself, beside its answers. The key of the page is spelt in another way here. */
export type TransactionStatus = { status?: string; redirectUrl?: string }

export type CardModule = {
  transactionPayment: (card: CardRequest) => Promise<CardAnswer | null>
  /** Answers nothing when the buyer closed Apple's sheet. */
  applepayPayment: (payment: ApplePayRequest) => Promise<object | null>
}

const gateway: CardModule | undefined = NativeModules.Hyperpay

/**
 * The card gateway, the one place that card data goes to. A production build without the gateway's own module has
 * none: the local one charges nobody.
 */
export const Hyperpay: CardModule | undefined = gateway ?? (isProduction ? undefined : localCards)

/** Answers how to stop listening. */
export function onTransactionStatus(listener: (event: TransactionStatus) => void) {
  const events = gateway ? new NativeEventEmitter(NativeModules.Hyperpay) : DeviceEventEmitter
  const subscription = events.addListener('transactionStatus', listener)
  return () => subscription.remove()
}
