/*
 * Checks what a buyer can do with bids and purchases from the products tab, and what those steps
 * do to the wallets. Where an order must be further along, `bring` advances it in the marketplace
 * before the browser is launched, so the page opens on the wanted status. `openList` then leads to
 * the right list and `cardOf` finds the order's card by its model. The bid, order and shop are
 * live objects of the sandbox state, which is why their fields can be checked again after the
 * clicks.
 */
import type { Locator, Page } from '@playwright/test'

import { expect, inFront, type Language, test } from './app'
import type { Marketplace } from '../sandbox/app'
import type { Order } from '../sandbox/records'
import { walletOf } from '../sandbox/wallet'
import { control } from '../test/marketplace'

const BUYER = '0500000011'

const TEXTS: Record<Language, Record<'delivered' | 'refunded' | 'disputed', string>> = {
  ar: { delivered: 'تم استلام الجهاز', refunded: 'تم إرجاع المبلغ إلى حسابك', disputed: 'تم رفع اعتراض' },
  en: { delivered: 'Delivered', refunded: 'Refund amount to your account', disputed: 'Disputed' },
}

/** Goes to one of the two lists of the buyer's tab. */
async function openList(page: Page, list: 'bids' | 'purchases') {
  await page.getByTestId('tabMyProducts').click()
  await page.getByTestId('tabMyBidsAndPurchases').click()
  // Both lists have a header with this test id, so only the position tells them apart: bids first,
  // purchases second.
  await inFront(page, 'txtSectionHeader')
    .nth(list === 'bids' ? 0 : 1)
    .click()
}

/** The marketplace, the seller and the courier do their parts until the order has come this far. */
async function bring(marketplace: Marketplace, order: Order, to: string) {
  // An order already at `to` needs no call. Otherwise each pass asks for one move without naming a
  // target, and `order` must be the object held in the state, not a copy, for the loop to see the
  // change.
  while (order.status !== to) {
    const before = order.status
    await control(marketplace, 'order', { orderId: order.id })
    // Keeps the loop from running forever: when a call leaves the status as it was, because `to`
    // is not on this order's way, the test fails here.
    expect(order.status, 'the way of the order').not.toBe(before)
  }
}

const cardOf = (page: Page, { state }: Marketplace, order: Order, language: Language): Locator => {
  const { modelId } = state.products.find(({ id }) => id === order.productId)!
  const { nameAr, nameEn } = state.models.find(({ id }) => id === modelId)!
  // The `$` ties the name to the end of the text, so a model called `X 8` does not match a card
  // for `X 8 Pro`.
  const name = page.getByText(new RegExp(`${language === 'ar' ? nameAr : nameEn}$`))
  return page.getByTestId('containerPurchaseCard').filter({ has: name }).first()
}

for (const language of ['ar', 'en'] as const) {
  const { delivered, refunded, disputed } = TEXTS[language]

  test(`a bid is deleted, and its amount comes back (${language})`, async ({ launch, marketplace }) => {
    const { state } = marketplace
    const buyer = state.users.find(({ mobileNumber }) => mobileNumber === BUYER)!
    // The newest open bid of this buyer, which the first card of the list is expected to show. The
    // amount in the delete dialog checks that they are the same.
    const [bid] = state.products
      .flatMap(({ bids }) => bids)
      .filter(({ bidderId, status }) => bidderId === buyer.id && status === 'open')
      .toSorted((a, b) => b.placedAt - a.placedAt)
    const wallet = walletOf(state, buyer.id)

    const page = await launch({ language, as: BUYER })
    await openList(page, 'bids')
    const card = page.getByTestId('scrollMyBids').getByTestId('containerCard').first()
    await card.click()
    await page.getByTestId('btnDeleteBid').click()
    await expect(page.getByTestId('txtBidAmount')).toHaveText(String(bid!.amount))
    await page.getByTestId('btnDelete').click()

    await expect(page.getByTestId('modalDeleteBid')).toBeHidden()
    // The status lives in the sandbox and not in the page, so it is read again and again until it
    // matches.
    await expect.poll(() => bid!.status).toBe('deleted')
    await expect(page.getByTestId('txtRefundStatus')).toHaveText(refunded)
    await expect(page.getByTestId('btnDeleteBid')).toBeHidden()
    // The provider lets go of the amount, so the wallet has no part in it.
    expect(walletOf(state, buyer.id)).toEqual(wallet)
  })

  test(`a delivered device is disputed from its card (${language})`, async ({ launch, marketplace, url }) => {
    const order = marketplace.state.orders.find(({ status }) => status === 'new-order')!
    await bring(marketplace, order, 'item-delivered')
    // Taken after the delivery, so the later comparison isolates the dispute, which must not move
    // anything in the seller's wallet.
    const held = walletOf(marketplace.state, order.sellerId)

    const page = await launch({ language, as: BUYER })
    await openList(page, 'purchases')
    const card = cardOf(page, marketplace, order, language)
    await expect(card.getByTestId('txtOrderStatusDetails')).toHaveText(delivered)
    await card.getByTestId('txtProductName').click()
    await page.getByTestId('btnRaiseDispute').click()
    await page.getByTestId('btnConfirmDispute').click()
    await expect.poll(() => order.status).toBe('disputed')
    expect(walletOf(marketplace.state, order.sellerId)).toEqual(held)

    // Loads the order's page anew by its address, so the status shown does not depend on what the
    // page still held after the click.
    await page.goto(`${url}MyOrdersScreen/${order.id}`)
    await page.getByTestId('sectionBoughtHistory').click()
    const entry = page.getByTestId('cardProduct').first()
    await expect(entry.getByTestId('txtOrderStatus')).toHaveText(disputed)
    await expect(entry.getByTestId('btnMoreDetails')).toHaveCount(0)
  })

  test(`a shop is paid for a delivered device, and rated (${language})`, async ({ launch, marketplace }) => {
    const { state } = marketplace
    const isShop = (id: string) => state.users.find((user) => user.id === id)!.isMerchant
    // Needs a merchant as the seller and an order that is not a reservation, unlike the dispute
    // test, which takes the first new order whoever sells it.
    const order = state.orders.find(
      ({ status, sellerId, isReservation }) => status === 'new-order' && isShop(sellerId) && !isReservation,
    )!
    const shop = state.users.find(({ id }) => id === order.sellerId)!
    // Read before the order moves at all, as the base for both balances below.
    const before = walletOf(state, shop.id)
    await bring(marketplace, order, 'transferred')
    const { availableBalance, onholdBalance } = walletOf(state, shop.id)
    // `toBeCloseTo` allows a difference under 0.005, which absorbs floating-point rounding. With
    // 100 available before and a payout of 50, 150 is expected, while the amount on hold must end
    // where it began.
    expect(availableBalance).toBeCloseTo(before.availableBalance + order.sellerAmounts.payout)
    expect(onholdBalance).toBeCloseTo(before.onholdBalance)

    const page = await launch({ language, as: BUYER })
    await openList(page, 'purchases')
    const card = cardOf(page, marketplace, order, language)
    await card.getByTestId('btnRateSeller').click()
    await page.getByTestId('btnStar4').click()
    await page.getByTestId('inputReview').fill('جهاز ممتاز')
    await page.getByTestId('btnAddReview').click()
    await page.getByTestId('btnGotIt').click()

    await expect(page.getByTestId('btnGotIt')).toBeHidden()
    await expect(card.getByTestId('btnRateSeller')).toBeHidden()
    // The list of one shows that the order produced a single review, with the fourth star stored
    // as a rating of 4.
    const reviews = shop.reviews.filter(({ orderId }) => orderId === order.id)
    expect(reviews).toEqual([expect.objectContaining({ rating: 4, reviewerId: order.buyerId })])
  })
}
