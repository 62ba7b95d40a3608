import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import { navigate } from '#/navigation/navigate'

import { openApp } from '../../../../test/app'
import { control, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

test('a profile that was not read is no empty one, and is asked for again', async () => {
  const marketplace = startMarketplace()
  await signIn(marketplace, '0500000011')
  await openApp()
  await control(marketplace, 'fault', { path: 'user/profile', status: 502 })
  act(() => navigate('ProfileScreen'))
  const again = await screen.findByText('Try again')
  expect(screen.queryByTestId('txtNoPaymentFound')).toBeNull()

  await control(marketplace, 'clear-faults')
  fireEvent.press(again)
  await waitFor(() => expect(screen.getByTestId('txtIBANValue')).toHaveTextContent(/^SA/))
})
