import { act, render, screen, within } from '@testing-library/react-native'
import { Modal } from 'react-native'

import { loadTexts } from '#/i18n/translate'

import { AppModal } from './AppModal'
import { CustomToast, LONG_STAY, openToast } from './toast'
import { COLORS } from './tokens'

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  act(() => jest.runAllTimers())
  jest.useRealTimers()
})

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))
const show = (...toast: Parameters<typeof openToast>) => act(() => openToast(...toast))

test('a message comes in 800 ms, stays for 2500 and goes in 800', () => {
  show('Too early', 'e')
  render(<CustomToast />)
  expect(screen.queryByText('Too early')).toBeNull()

  show('Saved', 's')
  wait(800 + 2500 + 700)
  expect(screen.getByText('Saved')).toBeOnTheScreen()
  wait(100)
  expect(screen.queryByText('Saved')).toBeNull()
})

test('the latest message replaces the one before and has its full time', () => {
  render(<CustomToast />)
  show('First', 'e')
  wait(300)
  show('Second', 'e')
  expect(screen.queryByText('First')).toBeNull()

  wait(800 + 2500 + 700)
  expect(screen.getByText('Second')).toBeOnTheScreen()
  wait(100)
  expect(screen.queryByText('Second')).toBeNull()
})

test('what has to be read comes back after a message that covers it, and the next one waits', () => {
  render(<CustomToast />)
  show('Paid', 's', '', undefined, LONG_STAY)
  wait(100)
  show('Declined', 'e')
  show('Sent back', 'w', '', undefined, LONG_STAY)
  expect(screen.getByText('Declined')).toBeOnTheScreen()

  for (const text of ['Paid', 'Sent back']) {
    wait(800 + (text === 'Paid' ? 2500 : LONG_STAY) + 800)
    expect(screen.getByText(text)).toBeOnTheScreen()
  }
  wait(800 + LONG_STAY + 800)
  expect(screen.queryByRole('alert')).toBeNull()
})

test('an open sheet shows the message above itself, and the screen takes over when the sheet has gone', () => {
  const app = (isVisible: boolean) => (
    <>
      <AppModal isVisible={isVisible} />
      <CustomToast />
    </>
  )
  render(app(false))
  screen.rerender(app(true))
  show('The code has expired', 'e')
  expect(within(screen.UNSAFE_getByType(Modal)).getByText('The code has expired')).toBeOnTheScreen()

  screen.rerender(app(false))
  wait(600)
  expect(screen.getByText('The code has expired')).toBeOnTheScreen()
})

test('a message that is no text, or of no known kind, is shown all the same', () => {
  loadTexts('en')
  render(<CustomToast />)
  show({ code: 5 } as never, 'x' as never)
  expect(screen.getByText(/^Something went wrong/)).toHaveStyle({ color: COLORS.grey }) // on amber
})
