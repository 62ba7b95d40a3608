/*
 * Runs the transfer through the whole app against a simulated marketplace, whose state and faults
 * the tests set themselves. Two helpers lead to the bank sheet, and the tests then change the
 * account, lose or delay an answer, or fail the balance, and check what the user sees. Where it
 * matters, the wallet entries on the server side are checked too.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import { navigate } from '#/navigation/navigate'

import { currentRoute, failAtOnce, openApp } from '../../../../test/app'
import { control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

const openBankSheet = async () => {
  fireEvent.press(await screen.findByTestId('btnTransfer'))
  fireEvent.press(await screen.findByTestId('btnConfirmTransfer'))
  // Both sheets give their yes button the same testID. Waiting for this title makes sure that the
  // next press lands on the bank sheet and not on the first question.
  await screen.findByText('Confirm your bank details')
}

test('a transfer is confirmed for the bank account on record, and for no other', async () => {
  failAtOnce()
  const marketplace = startMarketplace()
  const seller = await signIn(marketplace, '0500000001')
  // A copy, since a withdrawal added to the same array later would otherwise change the expected
  // value as well.
  const known = marketplace.state.walletEntries.slice()
  await openApp()
  act(() => navigate('WalletDetail'))
  // The transfer button is disabled until a balance above zero is there, so a press before that
  // would do nothing.
  await waitFor(() => expect(screen.getByTestId('txtAvailableBalance')).toHaveTextContent(/[1-9]/))

  // Saved from another phone, or by a request whose answer was lost.
  seller.bankAccount = { ...seller.bankAccount!, iban: 'SA0380000000608010167519' }
  // Set after the balance has been read, so that the failure meets the sheet's own reading of the
  // profile.
  await control(marketplace, 'fault', { path: 'user/profile', status: 502 })
  await openBankSheet()
  const again = await screen.findByText('Try again')
  // Without an account on screen there must be nothing to agree to.
  expect(screen.getByTestId('btnConfirmTransfer')).toBeDisabled()
  expect(screen.queryByText(/^SA\d/)).toBeNull()

  await control(marketplace, 'clear-faults')
  fireEvent.press(again)
  await screen.findByText('SA0380000000608010167519')

  // Saved between the question and the answer to it.
  seller.bankAccount.iban = 'SA4420000001234567891234'
  // The sheet still shows the first account while the server holds the second. transfer notices
  // the difference and asks again, which brings the second one on screen.
  fireEvent.press(screen.getByTestId('btnConfirmTransfer'))
  await screen.findByText('SA4420000001234567891234')
  // Proves that the first yes sent nothing. Only the second one, given to the account now on
  // record, makes an entry.
  expect(marketplace.state.walletEntries).toEqual(known)
  fireEvent.press(screen.getByTestId('btnConfirmTransfer'))
  await screen.findByTestId('screenWalletPaymentStatus')
  expect(marketplace.state.walletEntries[0]).toMatchObject({ userId: seller.id, type: 'Withdrawal' })
})

/** Up to the question whether the bank account is right. */
async function askForTransfer() {
  const marketplace = startMarketplace()
  await signIn(marketplace, '0500000001')
  await openApp()
  act(() => navigate('WalletDetail'))
  await waitFor(() => expect(screen.getByTestId('txtAvailableBalance')).toHaveTextContent(/[1-9]/))
  await openBankSheet()
  // The yes button stays disabled until the account has been read, so the helper waits for it.
  await screen.findByText(/^SA\d/)
  return marketplace
}

test('a transfer whose answer was lost is under way all the same', async () => {
  const marketplace = await askForTransfer()
  // Only the POST is hit, so the balance can still be read afterwards. hasLeft finds it lower and
  // the transfer counts as sent.
  await control(marketplace, 'fault', { path: 'wallet/transactions', method: 'POST', noReply: 'afterwards' })
  fireEvent.press(screen.getByTestId('btnConfirmTransfer'))
  await screen.findByTestId('screenWalletPaymentStatus')
})

test('a transfer that is sent late covers nothing that its user has gone on to', async () => {
  const marketplace = await askForTransfer()
  // The delay leaves time to move to another screen while the request is still running.
  await control(marketplace, 'fault', { path: 'wallet/transactions', method: 'POST', delay: 300 })
  fireEvent.press(screen.getByTestId('btnConfirmTransfer'))
  act(() => navigate('FAQ'))
  await screen.findByText('Your request has been successfully sent')
  // The success text came as a toast, and the user's screen was not replaced.
  expect(currentRoute()?.name).toBe('FAQ')
})

test('a balance is a zero only when the server says so', async () => {
  failAtOnce()
  const marketplace = startMarketplace()
  await signIn(marketplace, '0500000001')
  await control(marketplace, 'fault', { path: 'wallet/my-wallet', status: 502 })
  // Holding the answer back gives the test a waiting state to look at. After the release the
  // failure arrives, and the total has to show a dash and not a zero.
  const release = holdAnswers('wallet/my-wallet')
  await openApp()
  act(() => navigate('WalletDetail'))
  expect(await screen.findByTestId('txtTotalBalance')).toHaveTextContent('')
  release()
  await waitFor(() => expect(screen.getByTestId('txtTotalBalance')).toHaveTextContent('–'))
})
