import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Modal } from 'react-native'

import { loadTexts } from '#/i18n/translate'

import { AppModal, AppModalWithKeyboardAvoid } from './AppModal'
import { AppText } from './AppText'
import { Modalize, type ModalizeRef } from './Modalize'
import { VelmoLoader } from './VelmoLoader'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const pressBack = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose')

function pressOutside() {
  const area = screen.queryByTestId('modalOutside')
  if (area) fireEvent.press(area)
}

test.each([
  ['AppModal', <AppModal key="" />, 1],
  ['AppModal that may close', <AppModal key="" disableTouchOutsideToClose />, 1],
  ['AppModal that may not', <AppModal key="" disableTouchOutsideToClose={false} />, 0],
  ['AppModalWithKeyboardAvoid', <AppModalWithKeyboardAvoid key="" />, 1],
])('%s: a touch outside and the back button', (_, sheet, touches) => {
  const closeModal = jest.fn()
  render(<sheet.type {...sheet.props} isVisible closeModal={closeModal} />)

  pressOutside()
  expect(closeModal).toHaveBeenCalledTimes(touches)
  pressBack()
  expect(closeModal).toHaveBeenCalledTimes(touches + 1)
})

test('a sheet without closeModal has to be answered', () => {
  render(
    <AppModal isVisible>
      <AppText>Your answer?</AppText>
    </AppModal>,
  )
  pressOutside()
  pressBack()
  expect(screen.getByText('Your answer?')).toBeOnTheScreen()
})

test.each([
  ['closes', undefined, false],
  ['stays open', false, true],
])('Modalize %s when touched outside with the flag %s', (_, disableTouchOutsideToClose, stays) => {
  const ref = createRef<ModalizeRef>()
  render(
    <Modalize ref={ref} disableTouchOutsideToClose={disableTouchOutsideToClose}>
      <AppText>Sheet</AppText>
    </Modalize>,
  )
  expect(screen.queryByText('Sheet')).toBeNull()
  act(() => ref.current?.open())

  pressBack()
  act(() => jest.runAllTimers())
  expect(screen.getByText('Sheet')).toBeOnTheScreen()

  pressOutside()
  act(() => jest.runAllTimers())
  expect(screen.queryByText('Sheet') !== null).toBe(stays)
})

test('the next step follows when Modalize has left the screen, or at once where it is closed', () => {
  const ref = createRef<ModalizeRef>()
  const next = jest.fn()
  render(
    <Modalize ref={ref}>
      <AppText>Sheet</AppText>
    </Modalize>,
  )
  act(() => ref.current?.close(next))
  expect(next).toHaveBeenCalledTimes(1)

  act(() => ref.current?.open())
  act(() => ref.current?.close(next))
  pressOutside()
  expect(next).toHaveBeenCalledTimes(1)
  act(() => jest.runAllTimers())
  expect(next).toHaveBeenCalledTimes(2)
})

test('a loader says the same until it has gone', () => {
  const { rerender } = render(<VelmoLoader isVisible text="Your payment is under way" />)
  rerender(<VelmoLoader isVisible={false} text="We are checking your payment" />)
  screen.getByText('Your payment is under way')
})

test('a screen reader leaves a sheet by its escape gesture, or by a button', () => {
  loadTexts('en')
  const closeModal = jest.fn()
  render(
    <AppModal isVisible closeModal={closeModal}>
      <AppText>Sheet</AppText>
    </AppModal>,
  )
  fireEvent(screen.getByText('Sheet'), 'accessibilityEscape')
  fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  expect(closeModal).toHaveBeenCalledTimes(2)
})
