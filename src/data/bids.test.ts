import { acceptBid, getHighestBid, getStartingBidPrice, getYourCut } from './bids'
import { getBiddingListByProductId } from './older/services'
import { receiveBidsService } from './sellingService'
import { control, startMarketplace } from '../../test/marketplace'
import { signIn } from '../../test/signIn'

let marketplace: ReturnType<typeof startMarketplace>
beforeEach(async () => {
  marketplace = startMarketplace()
  await signIn(marketplace, '0500000001')
})

const listing = (number: string) => marketplace.state.products.find((product) => product.number === number)!

test('the seller sees the highest bid, what it would bring, and sells to it once', async () => {
  const { id, sellerId } = listing('411072')
  const highest = (await getHighestBid(id))!
  expect(highest.highestBidAmount).toBe(3050)
  expect((await getBiddingListByProductId(id))!.biddingList[0]).toMatchObject({ id: highest.bidId })
  const payout = await getYourCut(id, 3050)

  const sale = await acceptBid(highest.bidId!)
  const order = marketplace.state.orders.find((entry) => entry.productId === id)!
  expect(sale).toMatchObject({ order: { orderId: order.id, dmOrderId: order.tracking.id } })
  expect(order).toMatchObject({ sellerId, sellerAmounts: { payout } })

  expect(await getHighestBid(id)).toMatchObject({ highestBidAmount: 0 })
  // As after a lost answer: the server refuses the bid now, and the sale is found.
  expect(await acceptBid(highest.bidId!)).toEqual(sale)
})

test('a bid on a listing that is paused is neither shown nor accepted', async () => {
  const product = listing('411072')
  const { bidId } = (await getHighestBid(product.id))!
  product.reviewStatus = 'Idle'
  expect(await getHighestBid(product.id)).toMatchObject({ highestBidAmount: 0 })
  expect(await acceptBid(bidId!)).toEqual({ statusCode: 400, message: expect.any(String) })
})

test("the seller's promo code raises the cut of a bid", async () => {
  const product = listing('414567')
  expect(await getYourCut(product.id, 2000)).toBe(1896.5)
  product.sellerPromoCodeId = marketplace.state.promoCodes.find(({ code }) => code === 'SELL30')!.id
  expect(await getYourCut(product.id, 2000)).toBe(1926.5)
})

test('a status from 400 on refuses a bid, and a broken server or connection is no answer', async () => {
  const body = { statusCode: 409, message: 'Taken' }
  await control(marketplace, 'fault', { path: 'accept-bid', times: 1, status: 409, body })
  expect(await acceptBid('any')).toEqual(body)

  await control(marketplace, 'fault', { path: 'accept-bid', times: 1, status: 502 })
  expect(await acceptBid('any')).toBeNull()

  await control(marketplace, 'fault', { path: 'bid/', noReply: true })
  expect(await Promise.all([acceptBid('any'), getHighestBid('any'), getYourCut('any', 1)])).toEqual([
    null,
    null,
    null,
  ])
})

test('a bidding listing starts in whole numbers between the prices of the market', async () => {
  const { variantId, conditionId } = listing('411072')
  const service = receiveBidsService((await getStartingBidPrice(variantId, conditionId!))!)
  expect(service.saleValue).toBeGreaterThan(0)
  expect(service.recommendedValue).toBe(service.saleValue)
  expect(service.maxSaleValue).toBeGreaterThan(service.saleValue)

  expect(receiveBidsService({ saleValue: 12.5, maxSaleValue: NaN })).toMatchObject({
    saleMethod: 'ReceiveBids',
    saleValue: 13,
    maxSaleValue: 0,
    recommendedValue: 0,
  })
})
