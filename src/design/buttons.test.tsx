import { act, fireEvent, render, screen } from '@testing-library/react-native'

import { AppButton } from './AppButton'
import { ICONS, PressedIcon } from './AppIcon'

test.each([
  ['a free button', {}, 1],
  ['a disabled button', { disabled: true }, 0],
  ['a loading button', { loading: true }, 0],
])('%s passes on %j: %i press', (_, state, presses) => {
  const onPress = jest.fn()
  render(<AppButton title="Pay" onPress={onPress} {...state} />)

  fireEvent.press(screen.getByRole('button', { name: 'Pay' }))
  expect(onPress).toHaveBeenCalledTimes(presses)
})

test('a double tap posts once, and a failure leaves the button usable', async () => {
  const answers: ((error?: Error) => void)[] = []
  const post = jest.fn(
    () =>
      new Promise<void>((resolve, reject) => answers.push((error) => (error ? reject(error) : resolve()))),
  )
  const save = () => post().catch(() => {})
  render(<AppButton title="Post" testID="btnPost" onPress={save} />)

  fireEvent.press(screen.getByTestId('btnPost'))
  fireEvent.press(screen.getByTestId('btnPost'))
  expect(post).toHaveBeenCalledTimes(1)

  await act(async () => answers[0]!(new Error('refused')))
  fireEvent.press(screen.getByTestId('btnPost'))
  expect(post).toHaveBeenCalledTimes(2)
})

test('a loading button shows neither its texts nor their identifiers', () => {
  const button = <AppButton title="Pay" title2="1,200.00 SAR" testID="btnPay" />
  render(button)
  expect(screen.getByTestId('title2btnPay')).toHaveTextContent('1,200.00 SAR')

  screen.rerender(<AppButton {...button.props} loading />)
  expect(screen.queryByText('Pay')).toBeNull()
  expect(screen.queryByTestId('btnPay')).toBeNull()
})

test('a disabled icon button takes no press and looks the same', () => {
  const onPress = jest.fn()
  render(
    <PressedIcon
      accessibilityLabel="Delete"
      name={ICONS.trash}
      size={0}
      testID="trash"
      onPress={onPress}
      disabled
    />,
  )

  const [button, glyph] = screen.getAllByTestId('trash')
  fireEvent.press(button!)
  expect(onPress).not.toHaveBeenCalled()
  expect(glyph).toHaveStyle({ fontSize: 20, color: '#177AE2' })
})
