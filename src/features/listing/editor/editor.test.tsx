import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import { updateSelling } from '#/data/actions'
import type { Id } from '#/data/records'
import { navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'

import { PriceListingEditScreen } from './PriceListingEditScreen'
import { control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'
import { openStage } from '../../../../test/stage'

const queryClient = new QueryClient({ defaultOptions: { queries: { retryDelay: 1 } } })
const Editor = (props: ScreenProps<'PriceListingEditScreen'>) => (
  <QueryClientProvider client={queryClient}>
    <PriceListingEditScreen {...props} />
  </QueryClientProvider>
)

let marketplace: ReturnType<typeof startMarketplace>
let stage: ReturnType<typeof openStage>
beforeEach(() => {
  marketplace = startMarketplace()
})
afterEach(() => queryClient.clear())

const press = (id: string) => act(async () => void fireEvent.press(screen.getByTestId(id)))
const shows = (price: number) => expect(screen.getByTestId('txtProductPrice')).toHaveTextContent(`${price}`)

/** Opens the editor for the draft of a phone, or for a listing on sale, with the highest price that it may have. */
async function open(price: (highest: number) => number, listed?: { productId: Id; groupId?: Id }) {
  await signIn(marketplace, '0500000001')
  const { id, modelId, pricing } = marketplace.state.variants.find((variant) => variant.pricing)!
  const highest = pricing!.excellent.highestPrice
  const opening = price(highest)
  const recommendedPrice = {
    condition: 'goodCondition',
    recommendedPrice: opening - 10,
    productPrice: opening,
  }
  stage = openStage('Photos', 'DirectSaleScreen', 'ProductDetailsScreen', [
    'PriceListingEditScreen',
    Editor as never,
  ])
  act(() => {
    stage.dispatch(
      updateSelling({
        capacity: { id, modelId } as never,
        recommendedPrice: { ...recommendedPrice, priceCondition: 'Fair', expectedTimeSale: 5 },
        listingScore: 93,
        sell_price: opening,
      }),
    )
    navigate('DirectSaleScreen')
  })
  const product = { recommendedPrice, listingScore: 93, variantId: id, modelId, modelName: 'O9' }
  act(() => navigate('PriceListingEditScreen', listed && { ...product, ...listed }))
  await screen.findByTestId('txtProductPrice')
  return { highest, opening }
}

test('a price rises to the ceiling, and an expensive one is handed back once it is confirmed', async () => {
  const { highest } = await open((ceiling) => ceiling - 10)
  await waitFor(() => expect(screen.getByTestId('iconHighestPrice')).toBeOnTheScreen())
  expect(screen.getByTestId('btnEditPrice')).toBeDisabled()
  await press('iconIncrement')
  shows(highest)
  await press('iconIncrement')
  shows(highest)
  expect(screen.getByText('You cannot list higher than this price')).toBeOnTheScreen()

  await press('btnEditPrice')
  expect(stage.route()!.name).toBe('PriceListingEditScreen')
  fireEvent.press(await screen.findByTestId('savePriceBtn'))
  await waitFor(() => expect(stage.route()!.name).toBe('DirectSaleScreen'))
  expect(stage.params().selling.chosenPrice).toMatchObject({ price: highest, label: 'Expensive' })
})

test('a button that is held goes on changing the price until it is released', async () => {
  const { opening } = await open(() => 1000)
  const shown = () => Number(screen.getByTestId('txtProductPrice').props.children)
  const increase = screen.getByTestId('iconIncrement')
  act(() => void fireEvent(increase, 'longPress'))
  await waitFor(() => expect(shown()).toBeGreaterThan(opening + 30))
  act(() => void fireEvent(increase, 'pressOut'))
  const released = shown()
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)))
  expect(shown()).toBe(released)
})

test('without price bands nothing is said against the opening price', async () => {
  await control(marketplace, 'fault', { path: 'category-condition', status: 502 })
  const { opening } = await open(() => 60)
  await waitFor(() => expect(screen.getByTestId('btnEditPrice')).toBeOnTheScreen())
  expect(screen.getByTestId('iconFairPrice')).toBeOnTheScreen()
  await press('iconDecrement')
  shows(opening - 50)
  await press('iconDecrement')
  shows(opening - 50)
  expect(screen.getByTestId('iconHighestPrice')).toBeOnTheScreen()
})

test.each([false, true])(
  'a listing on sale, in a group: %s, keeps its price until the server takes another',
  async (isGrouped) => {
    const listing = marketplace.state.products.find(({ number }) => number === '414567')!
    const price = listing.price
    listing.quantity = 3
    await open(() => price, { productId: listing.id, groupId: isGrouped ? listing.id : undefined })
    await press('iconDecrement')
    listing.quantity = 2 // one is sold meanwhile
    await control(marketplace, 'fault', {
      path: isGrouped ? 'listingGroup' : 'update-price',
      status: 502,
      times: 1,
    })
    await press('btnEditPrice')
    await screen.findByText(/couldn't reach Velmo/)
    expect(listing.price).toBe(price)
    await press('btnEditPrice')
    await waitFor(() => expect(stage.route()!.name).toBe('DirectSaleScreen'))
    expect(listing).toMatchObject({ price: price - 50, quantity: 2 })
  },
)

test('a price that is saved late closes no screen that was opened meanwhile', async () => {
  const listing = marketplace.state.products.find(({ number }) => number === '414567')!
  const price = listing.price
  await open(() => price, { productId: listing.id })
  await press('iconDecrement')
  const release = holdAnswers('update-price')
  await press('btnEditPrice')
  act(() => navigate('ProductDetailsScreen', { id: listing.id }))
  release()
  await waitFor(() => expect(listing.price).toBe(price - 50))
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)))
  expect(stage.route()!.name).toBe('ProductDetailsScreen')
})
