import { amountIn, expect, inFront, test } from './app'
import { confirmTransfer, payButton, typeCard } from './paySteps'
import {
  addDetails,
  addPhotos,
  answerQuestions,
  chooseDevice,
  chooseMethod,
  confirmListing,
} from './sellSteps'
import { walletOf } from '../sandbox/wallet'
import { control } from '../test/marketplace'

const SELLER = '0599999123'
const BUYER = '0500000011'
const CODE = '123456'

test('a new user sells a phone to a guest, and the money reaches the bank', async ({
  launch,
  browser,
  marketplace,
  url,
}) => {
  const { state } = marketplace
  await control(marketplace, 'setting', { name: 'Bank_Details_in_Listing', value: true })

  const seller = await launch()
  await seller.getByTestId('btnNext').click()
  await seller.getByTestId('btnDone').click()
  await seller.getByTestId('registerLoginBtn').click()
  await seller.getByTestId('inputPhoneNumber').fill(SELLER)
  await seller.getByTestId('btnVerify').click()
  await seller.getByTestId('inputOTP').fill(CODE)
  await seller.getByTestId('name').fill('سارة أحمد')
  await seller.getByTestId('email').fill('sara@mail.com')
  await seller.getByTestId('completeProfile').click()
  await seller.getByTestId('continueBtn').click()

  await seller.getByTestId('iconSellNow').click()
  await inFront(seller, 'btnNext').click()
  await seller.getByTestId('btnFinish').click()
  await chooseDevice(seller, 'Mobiles', 'modelO7')
  await answerQuestions(seller)
  await addPhotos(seller)
  await chooseMethod(seller)
  await inFront(seller, 'btnNext').click()
  await addDetails(seller, 'سارة أحمد')
  const { payout } = await confirmListing(seller)
  await control(marketplace, 'listing')
  const [listing] = state.products
  const owner = state.users.find(({ id }) => id === listing!.sellerId)!

  const device = await browser.newPage()
  const buyer = await launch({ language: 'ar', path: `mpp/${listing!.modelId}`, device })
  const { nameAr } = state.conditions.find(({ id }) => id === listing!.conditionId)!
  await inFront(buyer, 'cardVelmoProduct').filter({ hasText: nameAr }).click()
  await buyer.getByTestId('inputQuestionAnswer').fill('هل البطارية أصلية؟')
  await buyer.getByTestId('btnSendQuestionAnswer enabled').click()
  await buyer.getByTestId('btnRegisterSignin').click()
  await buyer.getByTestId('inputPhoneNumber').fill(BUYER)
  await buyer.getByTestId('btnVerify').click()
  await buyer.getByTestId('inputOTP').fill(CODE)
  await buyer.getByTestId('btnSendQuestionAnswer enabled').click()
  await expect(buyer.getByTestId('txtBuyerQuestion').first()).toContainText('هل البطارية أصلية؟')

  await buyer.getByTestId('buyNowBtn').click()
  await buyer.getByTestId('btnProceed').click()
  await typeCard(buyer, '4400000000000001')
  await expect(payButton(buyer)).toBeEnabled()
  const total = amountIn(await inFront(buyer, 'txtTotalAmount').textContent())
  await payButton(buyer).click()
  await expect(inFront(buyer, 'btnDone')).toBeVisible()
  const order = state.orders.find(({ productId }) => productId === listing!.id)!
  expect(order).toMatchObject({ buyerAmounts: { total }, sellerAmounts: { payout } })

  await seller.goto(`${url}seller/sales`)
  await seller.getByTestId('cardSoldOrder').getByTestId('iconArrow').click()
  await expect(seller.getByTestId('txtPayout')).toContainText(String(payout))
  await seller.getByTestId('btnConfirmAvailability').click()
  await seller.getByTestId('btnPickup').click()
  await seller.getByTestId('btnConfirmShipping').click()
  await expect.poll(() => order.status).toBe('awaiting-courier-to-pickup')
  while (order.status !== 'transferred') await control(marketplace, 'order')

  // Only shops are rated.
  owner.isMerchant = true
  await buyer.goto(`${url}MyBidsScreen/0`)
  await inFront(buyer, 'txtSectionHeader').nth(1).click()
  await inFront(buyer, 'btnRateSeller').first().click()
  await buyer.getByTestId('btnStar5').click()
  await buyer.getByTestId('inputReview').fill('جهاز ممتاز')
  await buyer.getByTestId('btnAddReview').click()
  await buyer.getByTestId('btnGotIt').click()
  await expect.poll(() => owner.reviews).toMatchObject([{ rating: 5, orderId: order.id }])

  await seller.goto(url)
  await seller.getByTestId('tabMoreMenu').click()
  await expect(seller.getByTestId('walletTotalBalanceValue')).toContainText(payout.toFixed(2))
  await seller.getByTestId('bannerWallet').click()
  await seller.getByTestId('btnGotIt').click()
  await confirmTransfer(seller)
  await expect(seller.getByTestId('screenWalletPaymentStatus')).toBeVisible()
  await control(marketplace, 'withdrawal', { to: 'Success' })
  expect(walletOf(state, owner.id)).toMatchObject({ totalBalance: 0, pendingTransactions: 0 })
  expect(state.walletEntries[0]).toMatchObject({ userId: owner.id, status: 'Success', amount: payout })
})
