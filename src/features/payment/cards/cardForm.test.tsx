import { fireEvent, render, screen } from '@testing-library/react-native'
import { useEffect } from 'react'

import { loadTexts } from '#/i18n/translate'
import { serviceCalls } from '#/platform/recorder'

import { brandOf } from './cardBrand'
import { CardForm } from './CardForm'
import { type CardFormState, useCardForm } from './useCardForm'

test.each([
  ['4', 'VISA'],
  ['440533', 'MADA'],
  ['4111440533111111', 'VISA'],
  ['5888', 'MASTER'],
  ['588845', 'MADA'],
  ['60490', undefined],
  ['604906', 'MADA'],
  ['968211', 'MADA'],
  ['968212', undefined],
  ['3566002020360505', undefined],
  ['', undefined],
])('the number %s is of %s', (number, brand) => expect(brandOf(number)).toBe(brand))

let form: CardFormState

function Screen() {
  const held = useCardForm()
  useEffect(() => void (form = held))
  return <CardForm form={held} isMada />
}

const type = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text)

beforeEach(() => {
  loadTexts('en')
  jest.useFakeTimers({ now: new Date('2026-10-15'), doNotFake: ['performance'] })
})
afterEach(() => jest.useRealTimers())

test('takes digits of both keyboards, and a number pasted with blanks', () => {
  render(<Screen />)
  expect(serviceCalls.at(-1)).toMatchObject({ service: 'sessionRecording', call: 'stop' })
  type('Card Number', '٥٨٨٨ ٤٥٠٠ ٠٠٠٠ ٠٠٠١ 9')
  type('CVV', '١٢٣٤')
  expect(form.card).toMatchObject({ cardNumber: '5888450000000001', brand: 'MADA', cvv: '123' })
})

test('asks for the month and the year in either order, none of them over', () => {
  render(<Screen />)
  type('Card Number', '4400000000000001')
  type('CVV', '123')
  type('Cardholder Name', 'Noura')
  expect(form.isFilled).toBe(false)

  const open = () => fireEvent.press(screen.getByLabelText('Expiry Date'))
  expect(screen.getByText('00 / 00')).toBeOnTheScreen()
  open()
  fireEvent.press(screen.getByLabelText('2026'))
  expect(screen.getByLabelText('September')).toBeDisabled()
  fireEvent.press(screen.getByLabelText('October'))
  expect(screen.getByText('10 / 26')).toBeOnTheScreen()
  expect(form.isFilled).toBe(true)
})
