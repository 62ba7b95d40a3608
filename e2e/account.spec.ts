/*
 * Follows a signed-in person through the account: a payout to the bank, a refused transfer, a new
 * address, a bid's notification and the deletion of the account. Each test works on two sides at
 * once, pressing through the app in the browser while it reads or changes the state of its own
 * marketplace in this process. Faults and the progress of orders are set through control calls,
 * and the wallet's figures come from walletOf, so what the screen shows can be held against the
 * records. The tests run in both languages.
 */
import { expect, inFront, test } from './app'
import { confirmTransfer } from './paySteps'
import { IBAN } from './sellSteps'
import type { Marketplace } from '../sandbox/app'
import { walletOf } from '../sandbox/wallet'
import { control } from '../test/marketplace'

const SELLER = '0500000006'
const BUYER = '0500000011'

/**
 * Returns the marketplace's own record, not a copy, so a test that keeps it sees later changes,
 * such as the number that a deletion empties.
 */
const userOf = ({ state }: Marketplace, number: string) =>
  state.users.find(({ mobileNumber }) => mobileNumber === number)!

for (const language of ['ar', 'en'] as const) {
  test(`a seller's first payout goes from the sale to the bank (${language})`, async ({
    launch,
    marketplace,
  }) => {
    const { state } = marketplace
    const seller = userOf(marketplace, SELLER)
    const before = walletOf(state, seller.id)
    const sale = state.walletEntries.find(
      ({ userId, type, status }) => userId === seller.id && type === 'Credit' && status === 'Pending',
    )!
    // One call may not be enough to complete the order, so it is repeated until the sale's entry
    // is no longer pending. The loop reads the entry in the state itself and ends because the
    // marketplace updates that same object.
    while (sale.status === 'Pending') await control(marketplace, 'order', { orderId: sale.orderId })
    const { availableBalance } = walletOf(state, seller.id)
    // Compared loosely, since adding amounts with decimals can leave tiny rounding differences.
    expect(availableBalance).toBeCloseTo(before.availableBalance + sale.amount)

    const page = await launch({ language, as: SELLER })
    await page.getByTestId('tabMoreMenu').click()
    await page.getByTestId('btnProfileInfo').click()
    await page.getByTestId('btnAddUpdateBankDetails').click()
    await inFront(page, 'inputAccountHolder').fill('Hessa Alnadwan')
    await inFront(page, 'inputIBAN').fill(IBAN)
    await inFront(page, 'btnSelectBank').click()
    await page.getByTestId('modalSelectBank').getByRole('button').first().click()
    // The button on the profile and the one that saves the form share an id, and the profile stays
    // in the document beneath. Only the visible one may be pressed.
    await inFront(page, 'btnAddUpdateBankDetails').click()
    await expect(inFront(page, 'txtIBANValue')).toContainText(IBAN)
    // The wallet's banner is on the menu below the profile.
    await inFront(page, 'iconBackButton').click()

    await page.getByTestId('bannerWallet').click()
    await page.getByTestId('btnGotIt').click()
    // The screen shows two decimals, so a balance of 950 is looked for as 950.00.
    await expect(inFront(page, 'txtAvailableBalance')).toContainText(availableBalance.toFixed(2))
    await confirmTransfer(page)
    await expect(page.getByTestId('screenWalletPaymentStatus')).toBeVisible()
    // New entries are expected at the front of the list, so the withdrawal is the first one.
    expect(state.walletEntries[0]).toMatchObject({
      userId: seller.id,
      type: 'Withdrawal',
      amount: availableBalance,
    })
    // The whole balance moves from available to pending; it doesn't leave the wallet yet.
    expect(walletOf(state, seller.id)).toMatchObject({
      availableBalance: 0,
      pendingTransactions: availableBalance,
    })
  })

  test(`a refused transfer says why and moves nothing (${language})`, async ({ launch, marketplace }) => {
    const buyer = userOf(marketplace, BUYER)
    const before = walletOf(marketplace.state, buyer.id)
    const page = await launch({ language, as: BUYER })
    await page.getByTestId('tabMoreMenu').click()
    await page.getByTestId('bannerWallet').click()
    await page.getByTestId('btnGotIt').click()
    // Set just before the transfer, and for POST, so that opening the wallet isn't what fails.
    await control(marketplace, 'fault', {
      path: 'wallet/transactions',
      method: 'POST',
      status: 400,
      body: { statusCode: 400, message: 'The bank is closed today.' },
    })
    await confirmTransfer(page)
    await expect(page.getByText('The bank is closed today.')).toBeVisible()
    // The absence is checked after the message has appeared. Earlier it would hold simply because
    // no answer had come.
    await expect(page.getByTestId('screenWalletPaymentStatus')).toHaveCount(0)
    expect(walletOf(marketplace.state, buyer.id)).toEqual(before)
  })

  test(`a new address is the one that the next order goes to (${language})`, async ({
    launch,
    marketplace,
  }) => {
    const product = marketplace.state.products.find(({ number }) => number === '410222')!
    const page = await launch({ language, as: BUYER })
    await page.getByTestId('tabMoreMenu').click()
    await page.getByTestId('btnProfileInfo').click()
    await page.getByTestId('btnAddUpdateAddress').click()
    await inFront(page, 'inputStreet').fill('7 Pearl Street')
    await inFront(page, 'inputDistrict').fill('Al Safa')
    await inFront(page, 'inputPostal').fill('23456')
    await inFront(page, 'btnCity').click()
    await inFront(page, 'txtCityName').first().click()
    await inFront(page, 'btnAddUpdateAddress').click()
    await expect(inFront(page, 'txtStreetValue')).toContainText('7 Pearl Street')

    // This loads the app afresh. The launch fills the device's storage once per tab, so the
    // sign-in is still there and nothing is reset.
    await page.goto(`${new URL(page.url()).origin}/spp/${product.id}`)
    await inFront(page, 'buyNowBtn').click()
    await expect(inFront(page, 'inputStreet')).toHaveValue('7 Pearl Street')
  })

  test(`an accepted bid's notification leads to its order, or to the payment (${language})`, async ({
    launch,
    marketplace,
  }) => {
    const buyer = userOf(marketplace, BUYER)
    // Newest first, as the app lists them, because the position found here is used to pick the
    // card on the screen. The state's own order stays as it is.
    const received = marketplace.state.notifications
      .filter(({ userId }) => userId === buyer.id)
      .toSorted((a, b) => b.at - a.at)
    const accepted = received.findIndex(({ type }) => type === 'BuyerBidAccepted')
    const order = marketplace.state.orders.find(({ bidId }) => bidId === received[accepted]!.bidId)!
    const page = await launch({ language, as: BUYER })
    const open = async () => {
      await page.getByTestId('tabMoreMenu').click()
      await page.getByTestId('btnNotification').click()
      await page.getByTestId('notificationCard').nth(accepted).click()
    }
    await open()
    await expect(inFront(page, 'txtOrderNumberValue')).toHaveText(order.number)
    // The app may report the reading after the order is already shown, so the record is polled.
    await expect.poll(() => received[accepted]!.isRead).toBe(true)

    // A bid from before the bid service is paid only now.
    const product = marketplace.state.products.find(({ oldBids }) =>
      oldBids.some(({ bidderId, status }) => bidderId === buyer.id && status === 'accepted'),
    )!
    const oldBid = product.oldBids.find(({ status }) => status === 'accepted')!
    // Points the same notification at the older bid by changing the marketplace's record. The
    // reload makes the app fetch it again, and the card keeps its position because its time is
    // unchanged.
    Object.assign(received[accepted]!, { productId: product.id, bidId: oldBid.id })
    await page.reload()
    await open()
    await expect(inFront(page, 'screenProductDetails').first()).toBeVisible()
  })

  for (const isRefused of [false, true]) {
    const outcome = isRefused ? 'stays, and its owner learns why' : 'is deleted'
    test(`an account ${outcome} (${language})`, async ({ launch, marketplace }) => {
      const user = userOf(marketplace, BUYER)
      const body = { statusCode: 400, message: 'An order is still open.' }
      if (isRefused) {
        // The fault covers the deletion of this user alone, so signing in and opening the profile
        // work as usual.
        await control(marketplace, 'fault', { path: `user/${user.id}`, method: 'DELETE', status: 400, body })
      }
      const page = await launch({ as: BUYER, language })
      await page.getByTestId('tabMoreMenu').click()
      await page.getByTestId('btnProfileInfo').click()
      await page.getByTestId('profileBackIcon').click()
      await page.getByTestId('btnDeleteAccount').click()
      await page.getByTestId('btnConfirmDeleteAccount').click()

      if (isRefused) {
        await expect(page.getByRole('alertdialog')).toContainText(body.message)
        // The message has to be closed before the menu behind it can be pressed.
        await page.getByRole('alertdialog').getByRole('button').click()
      }
      // The app starts anew, without its user.
      await page.getByTestId('tabMoreMenu').click()
      await expect(page.getByTestId('btnSignIn')).toBeVisible()
      // A deletion empties the number in the record; a refused one leaves it, though the person is
      // signed out in both cases.
      expect(user.mobileNumber).toBe(isRefused ? BUYER : '')
    })
  }
}
