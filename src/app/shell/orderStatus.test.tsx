import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useQuery, QueryClientProvider, QueryClient } from '@tanstack/react-query'
import { act, fireEvent, render, screen, within } from '@testing-library/react-native'
import { View } from 'react-native'
import { Provider } from 'react-redux'

import { type ApiEnvelopeV2, getAPI } from '#/data/http'
import type { Order, OrderStatus, Purchase } from '#/data/records'
import { readMySales } from '#/data/sales'
import { createAppStore } from '#/data/store'
import { V2 } from '#/data/url'
import { OrderSummaryDetails } from '#/features/orders/details/OrderSummaryDetails'
import { CardItem } from '#/features/orders/history/CardItem'
import { PurchaseCard } from '#/features/orders/purchases/PurchaseCard'
import { SoldOrdersDetailsScreen } from '#/features/sales/order/SoldOrdersDetailsScreen'
import { SoldOrdersCard } from '#/features/sales/sold/SoldOrdersCard'
import { loadTexts } from '#/i18n/translate'
import { goBack, navigationRef } from '#/navigation/navigate'
import type { RootParams } from '#/navigation/params'

import { startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'

type Words = {
  /** On the buyer's card, and on the buyer's page once the order isn't new. */
  buyer: string
  /** On the seller's card, and likewise on the seller's summary. */
  seller: string
  /** What the tracker says of the step that is under way. */
  tracker: RegExp
  /** Where the history doesn't say "Bought" and "Sold". */
  history?: { bought: string; sold: string }
  isNew?: boolean
  canDispute?: boolean
}

const CANCELLED = 'This sale has been canceled'
const OFFICE = 'Head to nearest shipping office'
const WITH_BUYER = 'Product delivered to buyer'
const VERIFIED = 'Product verified by buyer'

const NEW: Words = {
  buyer: 'Awaiting confirmation',
  seller: 'Confirm product availability',
  tracker: /Quickly confirm its availability/,
  isNew: true,
}
const LABELLED: Words = { buyer: 'Shipping Label issued', seller: OFFICE, tracker: /Issue shipping label/ }
const CONFIRMED: Words = { ...LABELLED, buyer: 'Confirmed by seller' }
const PICKUP: Words = {
  buyer: 'Shipping Label issued',
  seller: 'Awaiting product pickup',
  tracker: /B1 will contact you for pickup/,
}
const SHIPPED: Words = {
  buyer: 'Order shipped',
  seller: 'Shipping in transit',
  tracker: /Your product is on its way/,
}
const DELIVERED: Words = { buyer: 'Delivered', seller: WITH_BUYER, tracker: /24 hours to inspect/ }
const DECIDED: Words = { ...DELIVERED, tracker: /Product delivered to buyer/ }
const PAYOUT: Words = { buyer: 'Delivered', seller: VERIFIED, tracker: /Product verified by buyer/ }
const refund = (buyer: string): Words => ({
  buyer,
  seller: CANCELLED,
  tracker: /This sale has been canceled/,
  history: { bought: buyer, sold: CANCELLED },
})

const WORDS: Record<OrderStatus, Words> = {
  'new-order': NEW,
  'to-confirm-availability': NEW,
  'confirmed-arranging-pickup': { ...PICKUP, buyer: 'Confirmed by seller' },
  'confirmed-label-to-be-sent': CONFIRMED,
  'confirmed-availability': LABELLED,
  'awaiting-seller-to-ship': LABELLED,
  'ready-to-ship': LABELLED,
  'backlog-awaiting-seller-to-ship': LABELLED,
  'awaiting-courier-to-pickup': PICKUP,
  'backlog-awaiting-courier-to-pickup': PICKUP,
  'picked-up': SHIPPED,
  'in-transit': { ...SHIPPED, canDispute: true },
  'Backlog - In-transit': SHIPPED,
  'Lost shipment': { ...SHIPPED, buyer: 'No further details for this order', tracker: /Tracking number/ },
  'item-delivered': { ...DELIVERED, canDispute: true },
  'delivered-velmo-product': { ...DELIVERED, canDispute: true },
  disputed: {
    buyer: 'Disputed',
    seller: 'Disputed',
    tracker: /^Disputed$/,
    history: { bought: 'Disputed', sold: 'Disputed' },
  },
  'invalid-dispute': DECIDED,
  returned: DECIDED,
  'payout-to-seller': { ...PAYOUT, canDispute: true },
  'Backlog - Payout': PAYOUT,
  restricted: PAYOUT,
  transferred: { ...PAYOUT, seller: 'Sale completed successfully' },
  'confirmed-unavailability': refund('Seller did not confirm'),
  'buyer-withdraw': refund('Refund'),
  'refund-to-buyer': refund('Refund'),
  'refund-hold': refund('Refund'),
  'Backlog - Refund': refund('Refund'),
  'valid-dispute': refund('Refund'),
  'return-label-sent': refund('Refund'),
  'return-in-transit': refund('Refund'),
  refunded: refund('Refunded'),
  'Dispute closed and returned to VELMO': refund('Refunded'),
}

const marketplace = startMarketplace()
const orders = marketplace.state.orders

/** The cards of the only order, whose buyer and seller are the same here. */
function Cards() {
  const { data } = useQuery({
    queryKey: ['cards'],
    queryFn: async () => {
      const { responseData } = await getAPI<ApiEnvelopeV2<{ docs: Purchase[] }>>(
        `${V2}user/orders?type=buyer`,
      )
      const history = await getAPI<ApiEnvelopeV2<Order[]>>(`${V2}order/bought-history?page=1&size=1`)
      const sale = Object.values(await readMySales()).flat()[0]!
      return { purchase: responseData!.docs[0]!, order: history.responseData![0]!, sale }
    },
  })
  if (!data) return null
  const { purchase, order, sale } = data
  return (
    <>
      <PurchaseCard item={purchase} orderReviewed onReviewed={() => {}} />
      <SoldOrdersCard order={sale} />
      <View testID="bought">
        <CardItem item={order} index={0} bought="Yes" type="bought" />
      </View>
      <View testID="sold">
        <CardItem item={order} index={0} bought="No" type="sold" />
      </View>
    </>
  )
}

const Stack = createNativeStackNavigator<RootParams>()

test.each(Object.entries(WORDS) as [OrderStatus, Words][])('%s', async (status, words) => {
  loadTexts('en')
  const user = await signIn(marketplace, '0500000011')
  const order = orders.find((entry) => entry.status === status && entry.paymentStatus === 'Completed')!
  marketplace.state.orders = [{ ...order, buyerId: user.id, sellerId: user.id }]
  render(
    <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } })}>
      <Provider store={createAppStore()}>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator>
            <Stack.Screen name="MyPurchases" component={Cards} />
            <Stack.Screen name="OrderSummaryDetails" component={OrderSummaryDetails} />
            <Stack.Screen name="SoldOrdersDetailsScreen" component={SoldOrdersDetailsScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    </QueryClientProvider>,
  )
  const press = (id: string, place: { getByTestId: typeof screen.getByTestId } = screen) =>
    act(async () => void fireEvent.press(place.getByTestId(id)))
  const { bought, sold } = words.history ?? { bought: 'Bought', sold: 'Sold' }

  const card = within(await screen.findByTestId('containerPurchaseCard'))
  expect(card.getByTestId(/^txtOrder(StatusDetails|NoStatus)$/)).toHaveTextContent(words.buyer)
  const sale = within(screen.getByTestId('cardSoldOrder'))
  expect(sale.getByTestId('txtOrderStatus')).toHaveTextContent(words.seller)
  await within(screen.getByTestId('bought')).findByText(bought)
  await within(screen.getByTestId('sold')).findByText(sold)

  await press('iconArrow', sale)
  const tracker = within(await screen.findByTestId('screenSoldOrder'))
  await tracker.findByText(words.tracker)
  expect(tracker.queryAllByText(/24 hours to inspect/)).toHaveLength(
    words.tracker === DELIVERED.tracker ? 1 : 0,
  )
  act(() => goBack())

  await press('txtProductName', card)
  const page = within(await screen.findByTestId('screenSummary'))
  await page.findByText(words.isNew ? /^We received your order/ : words.buyer)
  await page.findByText('Total')
  expect(screen.queryAllByTestId('btnRaiseDispute')).toHaveLength(words.canDispute ? 1 : 0)
  act(() => goBack())

  if (status === 'disputed') return
  await press('btnMoreDetails', within(screen.getByTestId('sold')))
  const summary = within(await screen.findByTestId('screenSummary'))
  await summary.findByText(words.isNew ? /^Got your back/ : words.seller)
  expect(summary.queryAllByText('Your cut')).toHaveLength(sold === CANCELLED ? 0 : 1)
})
