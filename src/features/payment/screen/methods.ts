import { PAYMENT_TYPE } from '#/constants/tables'
import { platformName } from '#/platform/device'

import type { Card } from '../cards/useCardForm'

const { MADA_PAY, VISA_MASTER_PAY, VISA_MASTER, VISA, MASTER, APPLE_PAY } = PAYMENT_TYPE
const { STC_PAY, TABBY_PAY, TAMARA_PAY, TAMAM_PAY } = PAYMENT_TYPE

export const DEFAULT_METHOD = platformName === 'ios' ? APPLE_PAY : MADA_PAY

export type OptionKey = 'mada' | 'visa' | 'applepay' | 'stcpay' | 'tabby' | 'tamara' | 'tamam'

type Method = {
  /** Promo codes name both. */
  paymentProvider: string
  paymentProviderType: string
  /** The payment option that stands for the method. */
  option: OptionKey
}

const byCard = (paymentProviderType: string, option: OptionKey): Method => ({
  paymentProvider: 'hyperPay',
  paymentProviderType,
  option,
})
const byInstalments = (option: 'tabby' | 'tamara' | 'tamam'): Method => ({
  paymentProvider: option,
  paymentProviderType: option.toUpperCase(),
  option,
})

const METHODS: Partial<Record<string, Method>> = {
  [MADA_PAY]: byCard('MADA', 'mada'),
  [VISA_MASTER_PAY]: byCard('VISA_MASTER', 'visa'),
  [VISA_MASTER]: byCard('VISA_MASTER', 'visa'),
  [VISA]: byCard('VISA_MASTER', 'visa'),
  [MASTER]: byCard('VISA_MASTER', 'visa'),
  [APPLE_PAY]: byCard('APPLEPAY', 'applepay'),
  [STC_PAY]: byCard('STC_PAY', 'stcpay'),
  [TABBY_PAY]: byInstalments('tabby'),
  [TAMARA_PAY]: byInstalments('tamara'),
  [TAMAM_PAY]: byInstalments('tamam'),
}

export const methodOf = (name: string) => METHODS[name]

export const isCardRow = (row: string) => row === MADA_PAY || row === VISA_MASTER_PAY

/**
 * What a press on the pay button pays by. A card counts for what it is, under either row for cards, as soon as its first
 * six digits tell: prices and promo codes may differ.
 */
export const methodFor = (row: string, { cardNumber, brand }: Card) =>
  isCardRow(row) && cardNumber.length >= 6 && brand ? (brand === 'MADA' ? MADA_PAY : VISA_MASTER_PAY) : row
