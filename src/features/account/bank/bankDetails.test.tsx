import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import { store } from '#/data/store'
import { navigate } from '#/navigation/navigate'

import { currentRoute, failAtOnce, openApp } from '../../../../test/app'
import { control, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

const press = (id: string) => act(async () => void fireEvent.press(screen.getByTestId(id)))

test('a refused bank account keeps the form as it was typed; an accepted one is stored whole', async () => {
  const marketplace = startMarketplace()
  const { id } = await signIn(marketplace, '0500000017')
  await openApp()
  act(() => navigate('AddBankDetailsScreen', { status: 'add' }))

  await press('btnAddUpdateBankDetails')
  expect(screen.getAllByText('Required')).toHaveLength(3)

  fireEvent.changeText(await screen.findByTestId('inputAccountHolder'), 'Sara Omar')
  fireEvent.changeText(screen.getByTestId('inputIBAN'), 'SA٠3 8000 0000 6080 1016 7519')
  await press('btnSelectBank')
  fireEvent.press(await screen.findByText('Wadi Bank'))
  expect(screen.queryByTestId('textError')).toBeNull()

  const message = 'This account belongs to somebody else.'
  const refusal = { path: 'bank-account', times: 1, status: 400, body: { code: 400, message } }
  await control(marketplace, 'fault', refusal)
  await press('btnAddUpdateBankDetails')
  expect(await screen.findByText(message)).toBeOnTheScreen()
  expect(screen.getByTestId('inputIBAN').props.value).toBe('0380000000608010167519')

  await press('btnAddUpdateBankDetails')
  await waitFor(() => expect(currentRoute()!.name).toBe('ProductsScreen'))
  const { bankAccount } = marketplace.state.users.find((user) => user.id === id)!
  expect(JSON.stringify(bankAccount)).toContain('SA0380000000608010167519')
})

test('the form holds the account on record although the addresses could not be read', async () => {
  const marketplace = startMarketplace()
  failAtOnce()
  await signIn(marketplace, '0500000001')
  await control(marketplace, 'fault', { path: '/address', status: 502 })
  await openApp()
  act(() => navigate('WalletDetail'))
  await waitFor(() => expect(store.getState().params.userProfileLoading).toBe(false))
  act(() => navigate('AddBankDetailsScreen', { status: 'update' }))
  expect((await screen.findByTestId('inputIBAN')).props.value).toBe('8000000000000000000001')
})
