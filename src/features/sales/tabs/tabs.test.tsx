import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import { navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, openApp } from '../../../../test/app'
import { startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

async function open(hasBankAccount: boolean) {
  const marketplace = startMarketplace()
  const seller = await signIn(marketplace, '0500000001')
  if (!hasBankAccount) seller.bankAccount = null
  await openApp()
  act(() => navigate('MySalesScreen', { showPopup: true }))
  await screen.findByTestId('tabMySales')
}

const press = (id: string) => act(async () => void fireEvent.press(screen.getByTestId(id)))

test('a new seller is asked once for a bank account', async () => {
  await open(false)
  await screen.findByTestId('modalAddBankAccount')
  await press('btnAddBankAccount')
  await waitFor(() => expect(currentRoute()!.name).toBe('ProfileScreen'))
  act(() => navigate('MySalesScreen'))
  await waitFor(() => expect(currentRoute()!.name).toMatch(/^MySales/))
  expect(screen.queryByTestId('modalAddBankAccount')).toBeNull()
})

test('a seller with a bank account isn’t asked, and other screens can name a tab', async () => {
  await open(true)
  serviceCalls.length = 0
  await press('tabMyBidsAndPurchases')
  await waitFor(() => expect(currentRoute()!.name).toBe('MyPurchases'))
  const events = serviceCalls.filter(({ service }) => service === 'mixpanel').map(({ args }) => args[0])
  expect(events).toEqual(['Selected_my_purchases'])

  await press('tabMySales')
  const params = { screen: 'MyPurchases', params: { open: 'bids' } } as const
  act(() => navigate('MySalesScreen', { screen: 'MyProductsScreen', params }))
  await waitFor(() => expect(currentRoute()).toMatchObject({ name: 'MyPurchases', params: { open: 'bids' } }))
  expect(screen.queryByTestId('modalAddBankAccount')).toBeNull()
})
