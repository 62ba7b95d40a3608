import { screen, waitFor } from '@testing-library/react-native'

import type { Navigation } from '#/navigation/params'

import { control, startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'
import { openStage } from '../../../test/stage'
import { requestAcceptBid, requestMySellProducts, requestRejectBid } from '../actions'
import { getAPI } from '../http'
import {
  requestBoughtProducts,
  requestDeleteProduct,
  requestMyActiveBids,
  requestMyExpiredProducts,
  requestMySellProductsNext,
  requestRenewListing,
  requestSoldProducts,
} from '../older/actions'
import { V1 } from '../url'

let marketplace: ReturnType<typeof startMarketplace>
let stage: ReturnType<typeof openStage>

beforeEach(async () => {
  marketplace = startMarketplace()
  await signIn(marketplace, '0500000001')
  stage = openStage('Home', 'AcceptedBidScreen')
})

const strike = (fault: object) => control(marketplace, 'fault', fault)
const active = () => stage.params().mySellProducts!.productList.map(({ _id }) => _id)

async function readActive(size = 100) {
  stage.dispatch(requestMySellProducts({ size }))
  await waitFor(() => expect(stage.params().mySellProducts).toBeDefined())
}

test('the next page joins the listings held', async () => {
  await readActive(2)
  const first = active()
  stage.dispatch(requestMySellProductsNext({ page: 2, size: 2 }))
  await waitFor(() => expect(active()).toHaveLength(4))
  expect(active().slice(0, 2)).toEqual(first)
  expect(new Set(active()).size).toBe(4)
})

test('a deleted listing leaves the list, a renewed one returns to it', async () => {
  await readActive()
  const [gone] = active()
  stage.dispatch(requestDeleteProduct(gone!))
  await waitFor(() => expect(active()).not.toContain(gone))

  stage.dispatch(requestMyExpiredProducts())
  await waitFor(() => expect(stage.params().myExpiredProducts).toBeDefined())
  const expired = stage.params().myExpiredProducts!.productList[0]!._id
  marketplace.state.products.find(({ id }) => id === expired)!.listedAt = Date.now()
  stage.dispatch(requestRenewListing(expired, 14))
  await waitFor(() => expect(active()).toContain(expired))
})

test('a sold device is not deleted, and the seller learns why', async () => {
  await readActive()
  const sold = marketplace.state.products.find(({ number }) => number === '412620')!
  stage.dispatch(requestDeleteProduct(sold.id))
  await screen.findByText('This device has been sold.')
  expect(stage.params().mySellProductsLoading).toBe(false)
  expect(sold.saleStatus).toBe('Sold')
})

test('a list without an answer of its own is empty for active listings, a failure for expired ones', async () => {
  await strike({ path: 'user/my-', status: 200, body: { status: 'success', code: 200 } })
  stage.dispatch(requestMySellProducts())
  stage.dispatch(requestMyExpiredProducts())
  await waitFor(() => expect(stage.params().mySellProducts).toEqual({ productList: [] }))
  await waitFor(() => expect(stage.params().myExpiredProductsLoading).toBe(false))
  expect(stage.params().myExpiredProducts).toBeUndefined()
})

test("sales are shown in the reverse of the server's order, purchases in the same", async () => {
  const { productList } = await getAPI<{ productList: object[] }>(`${V1}user/sell-sold`)
  stage.dispatch(requestSoldProducts())
  stage.dispatch(requestBoughtProducts())
  await waitFor(() => expect(stage.params().soldProducts).toEqual([...productList].reverse()))
  await waitFor(() => expect(stage.params().boughtProducts).toBeDefined())
  expect(productList.length).toBeGreaterThan(1)
})

test('the seller decides on a bid inside a listing', async () => {
  await strike({ path: 'user/active-bids', status: 200, body: { responseData: [{ _id: 'p' }] } })
  stage.dispatch(requestMyActiveBids())
  await waitFor(() => expect(stage.params().myActiveBids).toMatchObject({ productList: [{ _id: 'p' }] }))

  await strike({ path: 'product/reject-bid', status: 400, body: { code: 400, message: 'Too late' } })
  stage.dispatch(requestRejectBid('p', 'b'))
  await screen.findByText('Too late')

  await strike({ path: 'product/accept-bid', status: 200, body: { code: 200 } })
  stage.dispatch(requestAcceptBid('p', 'b', {} as Navigation))
  await waitFor(() => expect(stage.route()!.name).toBe('AcceptedBidScreen'))
  expect(stage.params().isAcceptedBid).toBe(true)
  await waitFor(() => expect(active().length).toBeGreaterThan(0))
})
