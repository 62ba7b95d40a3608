import { openToast } from '#/design/toast'
import { loadTexts } from '#/i18n/translate'

import { validatePaymentForm } from './validation'
import { validateSTCPAY } from '../older/validation'

jest.mock('#/design/toast', () => ({ openToast: jest.fn() }))
const toast = jest.mocked(openToast)

beforeEach(() => {
  loadTexts('en')
  toast.mockClear()
})

type Card = [string, string, string, string, string]
const CARD: Card = ['Sara', '4111111111111111', '09', '27', '123']
const cardWith = (index: number, value: string) => CARD.with(index, value) as Card

test.each<[Card, string]>([
  [['', '', '', '', ''], 'Please enter the holder name'],
  [cardWith(1, ''), 'Please enter the card number'],
  [cardWith(1, '411111111111111'), 'card number should be 16 digits'],
  [cardWith(2, '9'), 'expiry month should be 2 digits'],
  [cardWith(3, ''), 'Please enter the expiry year'],
  [cardWith(4, '12'), 'CVV should be 3 digits'],
])('the card form %j is answered with "%s"', (card, message) => {
  expect(validatePaymentForm(...card)).toBe(false)
  expect(toast.mock.calls).toEqual([[message, 'w']])
})

test('a phone number of the wallet has ten digits', () => {
  expect(validateSTCPAY('')).toBe(false)
  expect(validateSTCPAY('051234567')).toBe(false)
  expect(toast.mock.calls).toEqual([
    ['Please enter the phone number', 'w'],
    ['phone number should be 10 digits', 'w'],
  ])
})

test('complete fields pass without a word', () => {
  expect(validatePaymentForm(...CARD)).toBe(true)
  expect(validateSTCPAY('0512345678')).toBe(true)
  expect(toast).not.toHaveBeenCalled()
})
