/*
 * Runs the seller's lists in the opened app against a simulated marketplace. Tests shape it by
 * changing its state directly or by planting faults on request paths, then check what the screen
 * shows and what the state has become. Changes made before a list opens are part of its first
 * read; those made afterwards stand for events the screen doesn't know of yet.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'

import { navigate } from '#/navigation/navigate'

import { failAtOnce, openApp } from '../../../test/app'
import { control, holdAnswers, startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'

let marketplace: ReturnType<typeof startMarketplace>
/**
 * Picks the signed-in seller's own records out of the marketplace's state.
 */
let sellerId: string

// Storage is cleared before signing in, so that nothing the sign-in leaves there is wiped, and
// signIn needs the marketplace that was just started.
beforeEach(async () => {
  await AsyncStorage.clear()
  marketplace = startMarketplace()
  sellerId = (await signIn(marketplace, '0500000001')).id
})

/**
 * Plants a fault on a request path: a fixed status with or without a body, or noReply
 * 'afterwards', where the change is carried out but its answer is lost. times limits how many
 * requests it hits.
 */
const fault = (path: string, kind: object) => control(marketplace, 'fault', { path, ...kind })

/** Opens one of the seller's full lists. */
async function openList(from: 'Active' | 'Expire' | 'Sold') {
  await openApp()
  act(() => navigate('MyAllProductsScreen', { from }))
  // The returned queries look inside this screen alone. Sheets and questions are therefore looked
  // up through screen.
  return within(await screen.findByTestId('screenMyProducts'))
}

test('a listing with gaps takes nothing else off the dashboard', async () => {
  // One entry is null, the other has just an id and a price. The price must still show, and so
  // must the five sold orders.
  const productList = [null, { _id: 'bare', sell_price: 1234 }]
  await fault('my-sell-products', { status: 200, body: { status: 'success', responseData: { productList } } })
  await openApp()
  act(() => navigate('MySalesScreen'))
  expect(await screen.findByText(/^1,234/)).toBeVisible()
  expect((await screen.findAllByTestId('cardSoldOrder')).length).toBe(5)
})

test('devices handed in follow the orders that wait, and hide none when they can’t be read', async () => {
  failAtOnce()
  const { state } = marketplace
  // These become the only orders, so the number of cards must equal their count even though the
  // trade-ins can't be read.
  const waiting = state.orders.filter(
    (order) => order.sellerId === sellerId && /^(new|to-|await)/.test(order.status),
  )
  state.orders = waiting
  await fault('my-trade-ins', { status: 502, times: 1 })
  const list = await openList('Sold')
  expect(await list.findAllByTestId('cardSoldOrder')).toHaveLength(waiting.length)

  // The fault was good for one request, so leaving the list and coming back lets the trade-ins be
  // read and shown.
  act(() => navigate('MySalesScreen'))
  act(() => navigate('MyAllProductsScreen', { from: 'Sold' }))
  expect(await screen.findAllByText('Need to bring your device to Velmo office')).not.toHaveLength(0)
})

test('a listing that ran out can be renewed or deleted although it has bids of the first kind', async () => {
  const { state } = marketplace
  const product = state.products.find((p) => p.sellerId === sellerId && p.oldBids.length > 0)!
  // An expiry one millisecond in the past makes the listing run out. The test relies on it being
  // the first card, as it presses the first renew button and then checks this product.
  Object.assign(product, { expiresAt: state.now() - 1, listedAt: state.now() })
  const list = await openList('Expire')
  const [renew] = await list.findAllByTestId('btnReactiveRenewProduct')
  const before = list.getAllByTestId('containerProductCard').length
  expect(list.getAllByTestId('btnDelete')).toHaveLength(before)

  fireEvent.press(renew!)
  // The renewal takes effect without an answer, and the card must leave the list all the same.
  await fault('product/renew', { noReply: 'afterwards', times: 1 })
  const [month] = await screen.findAllByTestId('btnItem')
  // The async act lets work started by the press settle first, since the getByTestId that follows
  // doesn't wait.
  await act(async () => void fireEvent.press(month!))
  fireEvent.press(screen.getByTestId('btnRenew'))
  await waitFor(() => expect(list.getAllByTestId('containerProductCard').length).toBe(before - 1))
  // 29 days are 2,505,600,000 ms. As a lower bound just short of 30 days, it isn't upset by time
  // that passes during the test.
  expect(product.expiresAt).toBeGreaterThan(state.now() + 29 * 24 * 3_600_000)
})

test('a paused listing can be put back on sale from the full list too', async () => {
  const { state } = marketplace
  const product = state.products.find((p) => p.sellerId === sellerId && p.reviewStatus === 'Approved')!
  Object.assign(product, { reviewStatus: 'Idle', listedAt: state.now() })
  const list = await openList('Active')
  expect(await list.findByText('Reactivate')).toBeVisible()
})

test('a quantity whose answer is lost has changed, and puts no unit back on sale that was sold meanwhile', async () => {
  const { state } = marketplace
  const product = state.products.find(({ number }) => number === '414541')!
  Object.assign(product, { listedAt: state.now() })
  const list = await openList('Active')
  const [more] = await list.findAllByLabelText('One more')
  expect(list.getAllByTestId('txtListingQuantityValue')[0]).toHaveTextContent('3')
  // One unit is sold while the screen still shows 3. One more must then lead to 3, not to the 4
  // that the screen's count would give.
  product.quantity = 2
  await fault('listingGroup', { noReply: 'afterwards', times: 1 })
  fireEvent.press(more!)
  await waitFor(() => expect(product.quantity).toBe(3))
  // The button is disabled while a change runs, so the next press has to wait until it is enabled
  // again.
  await waitFor(() => expect(list.getAllByLabelText('One more')[0]).toBeEnabled())
  expect(screen.queryByText(/couldn't reach/)).toBeNull()

  // Two more units are sold unseen. One less than the 3 on the screen would be 2, which would put
  // a sold unit back on sale, so the quantity has to stay at 1.
  product.quantity = 1
  fireEvent.press(list.getAllByLabelText('One less')[0]!)
  await waitFor(() => expect(list.getAllByTestId('txtListingQuantityValue')[0]).toHaveTextContent('1'))
  expect(product.quantity).toBe(1)
})

test('the number beside the title is that of the list below it', async () => {
  failAtOnce()
  const { state } = marketplace
  const mine = state.products.filter((product) => product.sellerId === sellerId)
  // Takes all of the seller's listings off the list; the next line brings one back, so the count
  // starts at exactly 1 and deleting that listing must bring it to 0.
  for (const product of mine) product.saleStatus = 'Deleted'
  Object.assign(mine[0]!, { saleStatus: 'Available', reviewStatus: 'Approved', expiresAt: state.now() + 1e9 })
  const list = await openList('Active')
  expect(await list.findByTestId('productsCount')).toHaveTextContent('1')
  fireEvent.press(list.getByTestId('btnDelete'))
  fireEvent.press(await screen.findByTestId('btnDeleteProduct'))
  await list.findByTestId('noProductsTxt')
  expect(list.getByTestId('productsCount')).toHaveTextContent('0')

  // When the list can't be read, no number may appear at all, since a 0 would say that the list is
  // empty.
  await fault('my-expired-products', { status: 502 })
  act(() => navigate('MyAllProductsScreen', { from: 'Expire' }))
  const others = within(await screen.findByTestId('screenMyProducts'))
  expect(await others.findByText(/couldn't reach/)).toBeVisible()
  expect(others.queryByTestId('productsCount')).toBeNull()
})

test('the question whether to accept a bid names the device, and takes the place of no other question', async () => {
  const list = await openList('Active')
  const [accept] = await list.findAllByTestId('btnAcceptBid')
  // Keeps the answer for the bid back, so that the question about deleting can be opened and
  // closed before it arrives.
  const release = holdAnswers('bid-calculation')
  fireEvent.press(accept!)
  fireEvent.press(list.getAllByTestId('btnDelete')[0]!)
  fireEvent.press(await screen.findByTestId('btnKeepProduct'))
  await waitFor(() => expect(screen.queryByTestId('btnKeepProduct')).toBeNull())
  await act(async () => release())
  // Once the accept button is back in the list, the late answer has been dealt with. Checking for
  // the missing question any earlier would prove nothing.
  await waitFor(() => expect(list.getAllByTestId('btnAcceptBid')).toContain(accept))
  expect(screen.queryByTestId('modalAcceptBid')).toBeNull()

  fireEvent.press(accept!)
  const question = within(await screen.findByTestId('modalAcceptBid'))
  // The amount shown leads to the seller's product with such a bid, and from there to the model
  // whose English name must end the device line.
  const amount = Number(question.getByTestId('txtBidValue').props.children)
  const { modelId } = marketplace.state.products.find(
    ({ sellerId: owner, bids }) => owner === sellerId && bids.some((bid) => bid.amount === amount),
  )!
  const { nameEn } = marketplace.state.models.find(({ id }) => id === modelId)!
  expect(question.getByTestId('txtDeviceName')).toHaveTextContent(new RegExp(`${nameEn}$`))
})
