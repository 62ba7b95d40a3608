/** @jest-environment node */
import { createMarketplace, type Marketplace } from './app'
import { clientOf } from './client'
import { wallets } from './demo/wallet.json'
import { isLive } from './listings'
import { walletOf } from './wallet'

const [SELLER, BUYER, OTHER_BUYER] = ['0500000001', '0500000011', '0500000012'] as const

let market: Marketplace
let seller: ReturnType<typeof clientOf>
let buyer: ReturnType<typeof clientOf>
let other: ReturnType<typeof clientOf>
let control: (name: string, body: object) => Promise<Record<string, string>>

beforeEach(() => {
  market = createMarketplace()
  seller = clientOf(market, SELLER)
  buyer = clientOf(market, BUYER)
  other = clientOf(market, OTHER_BUYER)
  control = (name, body) => buyer.post(`root controls/${name}`, body)
})

const listing = (number = '414567') => {
  const product = market.state.products.find((entry) => entry.number === number)
  if (!product) throw new Error(`No listing ${number}`)
  return product
}
const optionId = (card: string) => market.state.paymentOptions.find(({ cardType }) => cardType === card)?.id
const cardPurchase = (more: object = {}) => ({
  productId: listing().id,
  buyerPromocodeId: null,
  bidId: null,
  actionType: 'buy',
  paymentType: 'MADA',
  paymentId: optionId('mada'),
  guaranteeInterval: 1,
  ...more,
})
/** What the card module tells the marketplace. */
const charge = (checkoutId: string, told: object = {}) =>
  buyer.post(`root pay/${checkoutId}`, { outcome: 'paid', ...told })
async function buy(person = buyer, more: object = {}) {
  const { order_id, checkout_id } = await person.post('v1 product/purchase', cardPurchase(more))
  await charge(checkout_id)
  const saved = await person.post('v1 order/transaction/save', { order_id, product_id: listing().id })
  return { orderId: String(order_id), saved }
}
const statusOf = async (orderId: string) =>
  (await seller.get(`v2 dm-orders/status/${orderId}`)).responseData.name
const saleOf = async (orderId: string) => {
  const lists = (await seller.get('v2 product/my-sales')).responseData as Record<
    string,
    { orderId: string }[]
  >
  const [list, sales] = Object.entries(lists).find(([, l]) => l.some((s) => s.orderId === orderId)) ?? []
  const sale = sales?.find((entry) => entry.orderId === orderId) as { dmOrderId: string } | undefined
  return { list, dmOrderId: sale?.dmOrderId ?? '' }
}
const confirm = async (orderId: string, answer: string) => {
  const { dmOrderStatus } = (await seller.get('v2 lookup')).responseData
  const statusId = dmOrderStatus.find(({ name }: { name: string }) => name === answer).id
  const { dmOrderId } = await saleOf(orderId)
  return seller.put(`v2 dm-orders/${dmOrderId}/confirmation`, { statusId })
}
const wallet = (person: typeof buyer) => person.get('dm wallet/my-wallet')

it('loads wallets whose balances are the sum of their entries', () => {
  expect(wallets.length).toBeGreaterThan(20)
  for (const { userId, securityFee, ...balances } of wallets)
    if (securityFee !== 'Available') expect(walletOf(market.state, userId)).toMatchObject(balances)
})

it('carries a sale from the card to the seller’s bank', async () => {
  const before = await wallet(seller)
  const promo = await buyer.get('v1 promo/validate?code=SAVE10&userType=Buyer')
  const { orderId, saved } = await buy(buyer, {
    guaranteeInterval: 7,
    buyerPromocodeId: promo.promocodeDate._id,
  })
  expect(saved).toMatchObject({ code: 200, paymentStatus: 'Completed', paymentType: 'MADA' })
  const again = await buyer.post('v1 order/transaction/save', { order_id: orderId, product_id: listing().id })
  expect(again).toEqual(saved)

  expect((await other.get(`v2 product/${listing().id}/preview`)).responseData.result.sell_status).toBe('Sold')
  expect((await buyer.get('v2 user/orders?page=1&size=5&type=buyer')).responseData.docs[0].order.id).toBe(
    orderId,
  )
  expect((await seller.get('v1 notification')).notificationList.notificationList[0]).toMatchObject({
    activityType: 'BuyerPaymentCompleted',
    isRead: false,
  })
  expect(market.state.pushes.at(-1)).toMatchObject({ userId: seller.id, data: { id: 'sales' } })
  expect((await wallet(seller)).onholdBalance).toBeCloseTo(before.onholdBalance + 2344.75)

  const { result } = (await confirm(orderId, 'confirmed-availability')).responseData
  expect(result).toMatchObject({ isRiyadhSpecificPickup: true, isAvailableToPickup: true })
  expect((await confirm(orderId, 'confirmed-availability')).status).toBe('fail')
  const { dmOrderId } = await saleOf(orderId)
  await seller.put('v2 dm-orders/shipping-method', { dmOrderId, serviceName: 'Pickup' })
  expect(await statusOf(orderId)).toBe('awaiting-courier-to-pickup')

  for (const status of ['picked-up', 'in-transit', 'item-delivered'])
    expect(await control('order', { orderId })).toEqual({ status })
  await control('clock', { minutes: 6 * 24 * 60 })
  expect(await statusOf(orderId)).toBe('item-delivered')
  await control('clock', { minutes: 24 * 60 })
  expect(await statusOf(orderId)).toBe('payout-to-seller')
  await control('order', { orderId })

  const sale = (await seller.get(`v2 product/my-sales-detail/${dmOrderId}`)).responseData
  expect(sale).toMatchObject({ shouldShowWallet: true, trackingStepsFlag: [true, true, true, true] })
  const { availableBalance } = await wallet(seller)
  expect(availableBalance).toBeCloseTo(before.availableBalance + 2344.75)
  const withdrawal = await seller.post('dm wallet/transactions')
  expect(withdrawal).toMatchObject({ type: 'Withdrawal', status: 'Pending', amount: availableBalance })
  expect((await wallet(seller)).availableBalance).toBe(0)
  expect((await seller.post('dm wallet/transactions')).statusCode).toBe(400)
  await control('withdrawal', { transactionId: withdrawal.id, to: 'Failed' })
  expect((await wallet(seller)).availableBalance).toBe(availableBalance)
})

it('pays a security fee out with the balance once no sale is running', async () => {
  const { userId, ...earned } = wallets.find(({ securityFee }) => securityFee === 'Available')!
  const owner = clientOf(market, market.state.users.find(({ id }) => id === userId)!.mobileNumber)
  const fee = async () => (await owner.get('v2 dm-securityfee/status')).responseData.result.status
  market.state.securityFees.set(userId, 'OnHold')
  expect((await wallet(owner)).availableBalance).toBe(earned.availableBalance)
  market.state.securityFees.set(userId, 'Available')
  const { availableBalance } = await wallet(owner)
  expect(availableBalance).toBe(earned.availableBalance + 25)

  const withdrawal = await owner.post('dm wallet/transactions')
  expect(withdrawal.amount).toBe(availableBalance)
  expect([await fee(), (await wallet(owner)).availableBalance]).toEqual([undefined, 0])
  await control('withdrawal', { transactionId: withdrawal.id, to: 'Failed' })
  expect([await fee(), (await wallet(owner)).availableBalance]).toEqual([undefined, availableBalance])
})

it('draws an invoice for each side without asking who reads it', async () => {
  const { orderId } = await buy()
  for (const [person, side, total] of [
    [buyer, 'buyer', '2668.75'],
    [seller, 'seller', '2344.75'],
  ] as const) {
    const detail = (await person.get(`v2 order/detail/${orderId}?type=${side}`)).responseData
    const reply = await market.fetch(new Request(`http://${detail.invoice_urls[0].url}`))
    const pdf = await reply.text()
    expect(reply.headers.get('content-type')).toBe('application/pdf')
    expect(pdf).toContain(`(${total})`)
    expect(pdf.slice(Number(/startxref\n(\d+)/.exec(pdf)?.[1])).startsWith('xref')).toBe(true)
  }
})

it('sells a device to the first who pays', async () => {
  const [first, second] = await Promise.all(
    [buyer, other].map((person) => person.post('v1 product/purchase', cardPurchase())),
  )
  const save = (person: typeof buyer, { order_id }: { order_id: string }) =>
    person.post('v1 order/transaction/save', { order_id, product_id: listing().id })
  await charge(second.checkout_id)
  await charge(first.checkout_id)
  expect((await save(other, second)).code).toBe(200)
  expect(await save(buyer, first)).toMatchObject({ code: 400, paymentType: 'MADA' })
  expect((await buyer.post('v1 product/purchase', cardPurchase())).code).toBe(400)
})

it.each([
  ['that nobody spoke about', undefined],
  ['that was declined', { outcome: 'refused' }],
  ['authorised for another amount', { amount: 2668 }],
])('sells nothing for a card %s', async (_name, told) => {
  const { order_id, checkout_id } = await buyer.post('v1 product/purchase', cardPurchase())
  if (told) await charge(checkout_id, told)
  const save = { order_id, product_id: listing().id }
  expect(await buyer.post('v1 order/transaction/save', save)).toMatchObject({
    code: 400,
    paymentType: 'MADA',
  })
  expect(isLive(market.state, listing())).toBe(true)
})

it('keeps a device for a buyer whose payment is still checked', async () => {
  await control('payment', { outcome: 'Pending' })
  const { orderId, saved } = await buy()
  expect(saved).toMatchObject({ code: 200, paymentStatus: 'Pending' })
  expect(isLive(market.state, listing())).toBe(false)
  expect((await buyer.get(`v1 order/detail/${orderId}`)).OrderData.transaction_status).toBe('Pending')
  expect((await saleOf(orderId)).list).toBeUndefined()

  await control('payment', { orderId, outcome: 'Refused' })
  expect(isLive(market.state, listing())).toBe(true)
  expect((await buyer.get('v2 user/orders?type=buyer')).responseData.docs[0].order.id).not.toBe(orderId)
})

it.each([
  ['tabby', 'TABBY', 'authorized', 'Authorised'],
  ['tamara', 'TAMARA', 'approved', 'Completed'],
  ['tamam', 'TAMAM', 'velmo.example', 'Completed'],
])('pays by instalments at %s', async (paymentProvider, type, signal, paymentStatus) => {
  const purchase = {
    actionType: 'buy',
    productId: listing().id,
    paymentProvider,
    [type === 'TAMAM' ? 'paymentProviderType' : 'paymentType']: type,
    paymentId: optionId(paymentProvider),
  }
  const start = async () => {
    const order = (await buyer.post('v2 order', purchase)).responseData
    if (type === 'TAMAM') return order
    const checkout = await buyer.post(`v2 payment/order/${order.orderId}/checkout`, purchase)
    return { ...checkout.responseData, checkoutURL: checkout.responseData.paymentUrl }
  }
  const acknowledge = async ({ paymentId, paymentNumber }: Record<string, string>) =>
    (await buyer.put('v2 payment/order/acknowledgement', { paymentProvider, paymentId, paymentNumber }))
      .responseData
  const decide = (url: string, outcome: string) =>
    market.fetch(new Request(url, { method: 'POST', body: JSON.stringify({ outcome }) }))

  const refused = await start()
  await decide(refused.checkoutURL, 'refused')
  expect(await acknowledge(refused)).toEqual({ paymentStatus: 'Failed' })

  const checkout = await start()
  expect(checkout.orderId).not.toBe(refused.orderId)
  expect(checkout.checkoutURL).not.toContain('velmo.example')
  expect(await (await market.fetch(new Request(checkout.checkoutURL))).text()).toContain(signal)
  await decide(checkout.checkoutURL, 'paid')
  expect(await acknowledge(checkout)).toEqual({ paymentStatus })
  expect(await acknowledge(checkout)).toEqual({ paymentStatus })
  expect(await statusOf(checkout.orderId)).toBe('to-confirm-availability')
})

it('turns an accepted bid into a paid order', async () => {
  const product = market.state.products.find(({ bids }) => bids.some(({ amount }) => amount === 2250))
  const productId = product?.id ?? ''
  const bidder = clientOf(market, '0500000015')
  const bid = { productId, paymentOptionId: optionId('applepay'), amount: 2400 }
  const highest = async () => (await other.get(`dm bid/${productId}/highest`)).amount

  const placed = await bidder.post('dm bid/', bid)
  expect((await bidder.get(`dm bid/detail/${placed.id}`)).isAuthorizedTransaction).toBe(false)
  expect(await highest()).toBe(2250)
  await charge(placed.checkoutId, { amount: placed.grandTotal })
  expect((await bidder.get(`dm bid/detail/${placed.id}`)).isAuthorizedTransaction).toBe(true)
  expect(await highest()).toBe(2400)
  expect((await bidder.post('dm bid/', bid)).statusCode).toBe(400)

  expect((await other.post(`dm bid/accept-bid/${placed.id}`)).statusCode).toBe(400)
  const { orderId } = await seller.post(`dm bid/accept-bid/${placed.id}`)
  expect(await highest()).toBeUndefined()
  const preview = async (person: typeof buyer) =>
    (await person.get(`v2 product/${productId}/preview`)).responseData.result.sell_status
  expect([await preview(bidder), await preview(seller)]).toEqual(['Sold', 'Available'])
  await confirm(orderId, 'confirmed-availability')
  expect(await preview(seller)).toBe('Sold')

  const notices = async (person: typeof buyer) =>
    (await person.get('v1 notification')).notificationList.notificationList[0]
  expect(await notices(bidder)).toMatchObject({
    activityType: 'BuyerBidAccepted',
    productData: { bidValue: 2400 },
  })
  expect((await notices(other)).activityType).toBe('BuyerBidRejected')
  expect((await bidder.get('dm bid/my-bids?limit=5&offset=0')).items[0]).toMatchObject({
    status: 'accepted',
    orderId,
    productStatuses: { sold: true },
  })
  const { grand_total } = (await seller.get(`v2 order/detail/${orderId}?type=seller`)).responseData
  const cut = await seller.post(`dm bid/bid-calculation/${productId}`, { bidAmount: 2400 })
  expect(cut.commissionSummary.productPriceSummary.grandTotal).toBe(grand_total)
})

it('lets bids end: withdrawn, refused by the bank, or after a day', async () => {
  const bids = (await buyer.get('dm bid/my-bids')).items as {
    id: string
    status: string
    productId: string
  }[]
  const [first, second] = bids.filter(({ status }) => status === 'open')
  await buyer.delete(`dm bid/${first?.id}`)
  expect((await buyer.delete(`dm bid/${first?.id}`)).statusCode).toBe(400)

  await control('payment', { outcome: 'Refused' })
  const refused = await buyer.post('dm bid/', {
    productId: first?.productId,
    paymentOptionId: optionId('applepay'),
    amount: 3000,
  })
  expect(await buyer.get(`dm bid/detail/${refused.id}`)).toMatchObject({
    transaction: 'Failed',
    status: 'deleted',
  })

  await control('clock', { minutes: 24 * 60 })
  const after = (await buyer.get('dm bid/tracking-bids')).items as typeof bids
  const status = (id?: string) => after.find((bid) => bid.id === id)?.status
  expect([status(first?.id), status(second?.id), status(refused.id)]).toEqual([
    'deleted',
    'expired',
    undefined,
  ])
})

it('lets a buyer pay the price that the seller accepted in an unpaid bid', async () => {
  const bidding = { product_id: listing().id, bid_price: 2000, payment_type: '' }
  const { bid_id } = await buyer.post('v1 product/bidding', bidding)
  const rival = await other.post('v1 product/bidding', bidding)
  const mine = (await seller.get('v2 user/active-bids?page=1&size=10')).responseData
  expect(mine.map(({ _id }: { _id: string }) => _id)).toContain(listing().id)
  await seller.post('v1 product/accept-bid', { bid_id, product_id: listing().id })
  expect(
    (await seller.post('v1 product/reject-bid', { bidId: rival.bid_id, productId: listing().id })).code,
  ).toBe(400)

  const { result } = (await buyer.get(`v2 product/${listing().id}/preview`)).responseData
  expect(result).toMatchObject({ bid_id, bid_price: 2000 })
  const purchase = { actionType: 'buyWithBid', paymentType: 'APPLEPAY' }
  expect((await buy(other, { ...purchase, bidId: rival.bid_id })).saved.code).toBe(400)
  const { orderId } = await buy(buyer, { ...purchase, bidId: bid_id })
  expect((await buyer.get(`v1 order/detail/${orderId}`)).OrderData.grand_total).toBe(2135)
})

it('pays a buyer back after a dispute, and only to a bank account', async () => {
  const { orderId } = await buy()
  const dispute = () => buyer.post('v1 order/cancel', { order_id: orderId, return_reason: 'default' })
  expect((await dispute()).code).toBe(400)
  await confirm(orderId, 'confirmed-availability')
  for (const to of ['awaiting-seller-to-ship', 'in-transit']) await control('order', { orderId, to })
  expect((await dispute()).code).toBe(200)
  expect((await saleOf(orderId)).list).toBe('needActionOrder')

  const onHold = (await wallet(seller)).onholdBalance
  await control('order', { orderId, to: 'valid-dispute' })
  expect((await wallet(seller)).onholdBalance).toBeCloseTo(onHold - 2344.75)
  for (const to of ['return-label-sent', 'return-in-transit', 'refund-to-buyer'])
    await control('order', { orderId, to })
  expect(isLive(market.state, listing())).toBe(true)

  const account = {
    accountHolderName: 'Dana',
    accountId: `SA${'0'.repeat(22)}`,
    bankName: '',
    bankBIC: 'WADISARI',
  }
  await buyer.delete('v1 user/bank-account')
  expect(await control('order', { orderId })).toEqual({ status: 'refund-hold' })
  await buyer.post('v1 user/bank-account', account)
  const before = await wallet(buyer)
  expect(await control('order', { orderId })).toEqual({ status: 'refunded' })
  expect((await wallet(buyer)).availableBalance).toBeCloseTo(before.availableBalance + 2668.75)
})

it('takes a sale from a seller who stays silent for two days', async () => {
  const { orderId } = await buy()
  await control('clock', { minutes: 47 * 60 })
  expect(await statusOf(orderId)).toBe('to-confirm-availability')
  await control('clock', { minutes: 60 })
  expect(await statusOf(orderId)).toBe('refund-to-buyer')
  expect((await saleOf(orderId)).list).toBe('refundedSales')
})

it('gives a seller two days from being asked, however long the payment was checked', async () => {
  await control('payment', { outcome: 'Pending' })
  const { orderId } = await buy()
  await control('clock', { minutes: 50 * 60 })
  await control('payment', { orderId, outcome: 'Paid' })
  const { needActionOrder } = (await seller.get('v2 product/my-sales')).responseData
  expect(needActionOrder[0]).toMatchObject({ orderId, timeLeft: 48 })
  await control('clock', { minutes: 47 * 60 })
  expect(await statusOf(orderId)).toBe('to-confirm-availability')
})

it('tells a seller that a listing has run out', async () => {
  const { id, expiresAt } = listing()
  await control('clock', { to: new Date(expiresAt + 1000).toISOString() })
  const { notificationList } = (await seller.get('v1 notification')).notificationList
  const about = notificationList.filter(
    ({ productData }: { productData: { productId: string } }) => productData.productId === id,
  )
  expect(about).toEqual([expect.objectContaining({ activityType: 'ProductExpired', isRead: false })])
  expect((await buyer.post('v1 product/purchase', cardPurchase())).code).toBe(400)
})

it.each(['direct', 'bidding'] as const)(
  'reserves a car of %s sale until the rest is paid',
  async (method) => {
    const cars = market.state.categories.find(({ key }) => key === 'cars')?.id
    const car = market.state.products.find((p) => p.categoryId === cars && isLive(market.state, p))
    if (car) car.saleMethod = method
    const { orderId } = await buy(buyer, { productId: car?.id })
    const reservations = async () => (await buyer.get('v2 user/my-reservations')).responseData
    const orders = async () => (await buyer.get('v2 user/orders?type=buyer')).responseData.docs
    const isSellerTold = () => market.state.pushes.some(({ userId }) => userId === car?.sellerId)
    expect((await reservations())[0]).toMatchObject({
      orderId,
      productPriceSummary: { reservation: { reservationAmount: 500 } },
    })
    expect(car?.saleStatus).toBe('Reserved')
    expect((await orders())[0].order.id).not.toBe(orderId)
    expect(isSellerTold()).toBe(false)
    await control('order', { orderId })
    expect(car?.saleStatus).toBe('Sold')
    expect((await orders())[0].order.id).toBe(orderId)
    expect(isSellerTold()).toBe(true)
  },
)

it('sells a group one unit at a time', async () => {
  const group = market.state.products.find((p) => p.quantity === 3 && isLive(market.state, p))
  for (const left of [2, 1, 0]) {
    await buy(buyer, { productId: group?.id })
    expect([group?.quantity, group?.saleStatus]).toEqual([left, left ? 'Available' : 'Sold'])
  }
})

it('completes a listing fee once the card is charged', async () => {
  const pay = async () =>
    (await buyer.post('v2 payment/checkout/listing-fees', { paymentType: 'MADA' })).responseData
  const acknowledge = async (ids: object) =>
    (await buyer.put('v2 payment/acknowledgement/listing-fees', ids)).responseData.paymentStatus
  const first = await pay()
  await charge(first.checkoutId, { outcome: 'refused' })
  expect(await acknowledge(first)).toBe('Pending')
  const second = await pay()
  expect(await acknowledge(second)).toBe('Pending')
  await charge(second.checkoutId)
  expect([await acknowledge(second), await acknowledge(second)]).toEqual(['Completed', 'Completed'])
  const { items } = await buyer.get('dm wallet/transactions/my-transactions')
  expect(items.filter(({ type }: { type: string }) => type === 'Deposit')).toHaveLength(1)
  expect((await buyer.get('v2 dm-securityfee/status')).responseData.result.status).toBe('OnHold')
})

it('sells a device only within its country', async () => {
  const abroad = clientOf(market, BUYER, { 'X-Velmo-Country': 'AE' })
  const preview = async (person: typeof buyer) =>
    (await person.get(`v2 product/${listing().id}/preview`)).responseData.code
  expect([await preview(buyer), await preview(abroad)]).toEqual([200, 404])
  expect((await abroad.post('v1 product/purchase', cardPurchase())).code).toBe(400)

  listing().saleMethod = 'bidding'
  const bid = { productId: listing().id, paymentOptionId: optionId('applepay'), amount: 3000 }
  expect((await abroad.post('dm bid/', bid)).statusCode).toBe(400)
  expect((await buyer.post('dm bid/', bid)).amount).toBe(3000)
})

it.each<[string, object, RegExp]>([
  ['an unknown device', { productId: 'nothing' }, /لم يعد موجوداً/],
  ['a code of another payment method', { buyerPromocodeId: 'MADA25', paymentType: 'APPLEPAY' }, /رمز الخصم/],
  ['a code that is over', { buyerPromocodeId: 'SUMMER' }, /رمز الخصم/],
  ['an add-on of another category', { addOns: { selectedAddOns: [{ id: 'x', addOnPrice: 0 }] } }, /الإضافة/],
  ['an unknown payment method', { paymentType: 'CASH' }, /طريقة الدفع/],
  ['a bid that nobody accepted', { actionType: 'buyWithBid', bidId: 'x' }, /المزايدة/],
])('refuses a purchase with %s in the buyer’s language', async (_name, more, message) => {
  const arabic = clientOf(market, BUYER, { lang: 'ar' })
  const reply = await arabic.post('v1 product/purchase', cardPurchase(more))
  expect(reply).toEqual({ code: 400, message: expect.stringMatching(message) })
})
