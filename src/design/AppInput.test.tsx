/*
 * Checks how the text field shows its label, placeholder and error. Both tests rerender one
 * instance, so they cover the change from one state to the next as well.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { AppInput } from './AppInput'

test('the label shows while the field is in use or filled, the placeholder while it is neither', () => {
  const onBlur = jest.fn()
  const field = (value: string) => (
    <AppInput testID="email" label="E-mail" placeholder="Your e-mail" value={value} onBlur={onBlur} />
  )
  render(field(''))
  const input = screen.getByTestId('email')
  const label = screen.getByText('E-mail')
  expect(label).toHaveStyle({ color: 'transparent' })

  fireEvent(input, 'focus')
  expect(label).toHaveStyle({ color: '#177AE2' })
  expect(input.props.placeholderTextColor).toBe('transparent')

  // The value arrives while the field still has focus, so the grey after the blur is owed to the
  // value alone.
  screen.rerender(field('sara@example.com'))
  fireEvent(input, 'blur')
  expect(label).toHaveStyle({ color: '#565656' })
  expect(onBlur).toHaveBeenCalledTimes(1)
})

test('an error has a line of its own only when there is one', () => {
  // An empty string has to count as no error.
  render(<AppInput error="" />)
  expect(screen.queryByTestId('textError')).toBeNull()
  screen.rerender(<AppInput error="This e-mail is not valid" />)
  expect(screen.getByTestId('textError')).toHaveTextContent('This e-mail is not valid')
})
