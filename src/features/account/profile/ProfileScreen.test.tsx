import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import { navigate } from '#/navigation/navigate'

import { currentRoute, openApp } from '../../../../test/app'
import { control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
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

test('a profile that is on its way is no empty one', async () => {
  const marketplace = startMarketplace()
  await signIn(marketplace, '0500000011')
  await openApp()
  const release = holdAnswers('user/profile')
  act(() => navigate('ProfileScreen'))
  await screen.findByTestId('screenMyProfile')
  expect(screen.queryByTestId('txtNoAddressFound')).toBeNull()
  expect(screen.queryByTestId('txtNoPaymentFound')).toBeNull()
  release()
  await screen.findByTestId('txtIBANValue')
  // The same reply has the statistics, so that they don't push the cards away later.
  expect(screen.getByText('Completed sales')).toBeOnTheScreen()
})

test('a name stays in its sheet until the server has taken it', async () => {
  const marketplace = startMarketplace()
  const user = await signIn(marketplace, '0500000011')
  await openApp()
  act(() => navigate('ProfileScreen'))
  await waitFor(() => expect(screen.getByTestId('txtUserName')).toHaveTextContent(/\w/))
  fireEvent.press(screen.getByTestId('iconEditName'))
  fireEvent.changeText(await screen.findByTestId('inputName'), 'Dana the Second')

  await control(marketplace, 'fault', { path: 'user/profile', method: 'PUT', status: 502, times: 1 })
  fireEvent.press(screen.getByTestId('btnSaveChanges'))
  await screen.findAllByText(/couldn't reach Velmo/)
  expect(screen.getByTestId('inputName').props.value).toBe('Dana the Second')

  fireEvent.press(screen.getByTestId('btnSaveChanges'))
  await waitFor(() => expect(screen.queryByTestId('inputName')).toBeNull())
  expect(user.nameEn).toBe('Dana the Second')
})

test('who has no e-mail address is asked for one, but not while they type their name', async () => {
  const marketplace = startMarketplace()
  const user = await signIn(marketplace, '0500000011')
  user.email = null
  await openApp()
  act(() => navigate('ProfileScreen'))
  await waitFor(() => expect(screen.getByTestId('txtUserName')).toHaveTextContent(/\w/))
  fireEvent.press(screen.getByTestId('iconEditName'))
  await act(() => new Promise((resolve) => setTimeout(resolve, 3500)))
  expect(currentRoute()?.name).toBe('ProfileScreen')
  fireEvent.press(screen.getByTestId('modalOutside'))
  await waitFor(() => expect(currentRoute()?.name).toBe('CompleteProfileScreen'), { timeout: 6000 })
})

test('who deletes their account reads what is still under way', async () => {
  const marketplace = startMarketplace()
  const { state } = marketplace
  const { id: buyerId } = await signIn(marketplace, '0500000011')
  const orders = ['in-transit', 'refund-hold', 'transferred', 'refunded'].map((status) =>
    state.orders.find((order) => order.status === status)!,
  )
  const reservation = state.orders.find(({ isReservation }) => isReservation)!
  state.orders = [...orders, reservation].map((order) => ({ ...order, buyerId }))
  await openApp()
  act(() => navigate('ProfileScreen'))
  fireEvent.press(await screen.findByTestId('profileBackIcon'))
  fireEvent.press(await screen.findByTestId('btnDeleteAccount'))
  await screen.findByText('Orders still under way: 3')
  expect(screen.getByText('Paid bids still open: 6')).toBeOnTheScreen()
})
