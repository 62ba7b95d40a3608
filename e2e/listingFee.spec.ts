import { amountIn, expect, inFront, test } from './app'
import { answerBank, typeCard } from './paySteps'
import { listDevice } from './sellSteps'
import { control } from '../test/marketplace'

const SELLER = '0500000011'
const FEE = 40

for (const language of ['ar', 'en'] as const) {
  test(`a listing fee that changes, and is acknowledged late, is paid once, as shown (${language})`, async ({
    launch,
    marketplace,
  }) => {
    const { state } = marketplace
    await control(marketplace, 'setting', { name: 'apply_listing_fees', value: true })
    const listings = state.products.length
    const charged = () => state.payments.filter(({ word }) => word)

    const page = await launch({ language, as: SELLER })
    await listDevice(page)
    expect(amountIn(await inFront(page, 'txtFeeAmount').textContent())).toBe(25)

    await inFront(page, 'btnPayNow').click()
    await typeCard(page, '5888450000000002')
    await control(marketplace, 'setting', { name: 'listing_fees', value: FEE })
    await inFront(page, 'btnPayListingFee').click()
    await page.getByRole('button', { name: /^(OK|موافق)$/ }).click()
    expect(charged()).toEqual([])
    await expect(inFront(page, 'screenPayment')).toContainText(`${FEE} `)
    await control(marketplace, 'fault', { path: 'acknowledgement/listing-fees', status: 502, times: 2 })
    const opening = page.waitForEvent('popup')
    await inFront(page, 'btnPayListingFee').click()
    await answerBank(await opening, 'paid')
    await expect(inFront(page, 'screenSellerPaymentStatus')).toBeVisible({ timeout: 50_000 })

    // The listing is there before its seller goes on, and back doesn't lead to a fee that is paid.
    await expect.poll(() => state.products.length).toBe(listings + 1)
    await inFront(page, 'btnNext').click()
    await expect(inFront(page, 'screenPostListingWalkThrough')).toBeVisible()
    await page.goBack()
    await expect(inFront(page, 'iconSellNow')).toBeVisible()
    expect(state.products).toHaveLength(listings + 1)
    expect(charged()).toMatchObject([{ amount: FEE, outcome: 'Paid' }])
  })
}
