import { expect, inFront, test } from './app'
import { expiredListings } from '../sandbox/listings'
import { control } from '../test/marketplace'

const SELLER = '0500000001'
const SALES = 'MyProductsScreen/0'

for (const language of ['ar', 'en'] as const) {
  test(`the highest bid is accepted from the listing's card (${language})`, async ({
    launch,
    marketplace,
  }) => {
    const { state } = marketplace
    const known = new Set(state.orders)
    const page = await launch({ language, as: SELLER, path: SALES })
    await page.getByTestId('txtViewAll').nth(0).click()
    const accept = inFront(page, 'screenMyProducts').getByTestId('btnAcceptBid').first()
    await accept.click()
    const question = page.getByTestId('modalAcceptBid')
    await expect(question.getByTestId('txtYourCut')).toHaveText(/\d/)
    const payout = Number(await question.getByTestId('txtYourCut').textContent())
    const price = Number(await question.getByTestId('txtBidValue').textContent())
    await question.getByTestId('btnAcceptBid').click()

    const sold = () => state.orders.find((order) => !known.has(order))
    await expect.poll(sold).toMatchObject({ price, sellerAmounts: { payout } })
    const { bids } = state.products.find(({ id }) => id === sold()!.productId)!
    expect(price).toBe(Math.max(...bids.map(({ amount }) => amount)))
  })

  test(`a listing runs out, and is on sale again once it is renewed (${language})`, async ({
    launch,
    marketplace,
  }) => {
    const { state } = marketplace
    const seller = state.users.find(({ mobileNumber }) => mobileNumber === SELLER)!
    const expired = () => expiredListings(state, seller.id)
    const ends = state.products
      .filter(({ sellerId, expiresAt }) => sellerId === seller.id && expiresAt > state.now())
      .map(({ expiresAt }) => expiresAt)
    const before = expired().length
    const to = new Date(Math.min(...ends) + 60_000).toISOString()
    await control(marketplace, 'clock', { to })
    const count = expired().length
    expect(count).toBeGreaterThan(before)

    const page = await launch({ language, as: SELLER, path: SALES })
    await expect(page.getByTestId('txtProductCount')).toContainText(String(count))
    await page.getByTestId('containerRenewalRequired').click()
    const cards = inFront(page, 'screenMyProducts').getByTestId('containerProductCard')
    await expect(cards).toHaveCount(count)
    const body = { code: 400, message: 'Not today.' }
    await control(marketplace, 'fault', { path: 'product/renew', status: 400, times: 1, body })
    for (const isRefused of [true, false]) {
      await cards.first().getByTestId('btnReactiveRenewProduct').click()
      await page.getByTestId('btnItem').nth(1).click()
      await inFront(page, 'btnRenew').click()
      if (isRefused) await expect(page.getByText(body.message)).toBeVisible()
    }
    await expect.poll(() => expired().length).toBe(count - 1)
    await expect(cards).toHaveCount(count - 1)
  })
}
