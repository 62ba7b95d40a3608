/*
 * Checks when a text gets an invisible right-to-left mark in front. Each row is rendered twice,
 * with `isRTL` on and then off, where no mark may appear.
 */
import { render, screen } from '@testing-library/react-native'

import * as direction from '#/platform/direction'

import { AppText } from './AppText'

// A plain object, so that `replaceProperty` can switch `isRTL` between two renders.
jest.mock('#/platform/direction', () => ({
  __esModule: true,
  ...jest.requireActual('#/platform/direction'),
  isRTL: false,
}))

const MARK = '\u200F'

test.each([
  ['a name that begins in Latin', 'O9 برو', MARK],
  ['a name that begins in Arabic', 'أورفيلا O9', ''],
  ['an amount', '1,234.50 ريال', ''],
  ['a text without Arabic letters', '256 GB', ''],
  ['a text in parts', ['O9 ', <AppText key="">برو</AppText>], MARK],
])('the base direction of %s in the Arabic app', (_, text, mark) => {
  jest.replaceProperty(direction, 'isRTL', true)
  const { unmount } = render(<AppText testID="text">{text}</AppText>)
  const arabic = screen.getByTestId('text')
  const plain = Array.isArray(text) ? 'O9 برو' : text
  // With String as the normalizer the text is compared as it is, spaces included.
  expect(arabic).toHaveTextContent(mark + plain, { normalizer: String })
  unmount()

  jest.replaceProperty(direction, 'isRTL', false)
  render(<AppText testID="text">{text}</AppText>)
  expect(screen.getByTestId('text')).toHaveTextContent(plain, { normalizer: String })
})
