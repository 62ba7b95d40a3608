/*
 * Tests the seller's card, the shop's profile, deleting and sharing. The first group renders the
 * card alone from hand-made props; the others open the whole app against a test marketplace and
 * check the route, the marketplace's records and the recorded service calls. Faults and held
 * answers are set up before the request they are meant for.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native'
import { Share } from 'react-native'
import type { ReactTestInstance } from 'react-test-renderer'

import { loadTexts } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { VelmoReliableProfile } from './VelmoReliableProfile'
import { currentRoute, failAtOnce, openApp, openLink } from '../../../../test/app'
import { control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'
import { ModalDeleteProduct } from '../shared/ModalDeleteProduct'

const BUYER = '0500000011'
const SELLER = '0500000001'
const SHOP = '0500000020'

/**
 * Replaced before each test. The helpers below read it when called, so they work inside a test but
 * not in the body of a `describe`.
 */
let marketplace: ReturnType<typeof startMarketplace>

beforeEach(async () => {
  await AsyncStorage.clear()
  // Emptied in place, because the recorder fills this same array and an import can't be
  // reassigned.
  serviceCalls.length = 0
  marketplace = startMarketplace()
})

/**
 * An unknown number throws here, at the lookup, rather than in a later expectation.
 */
const idOf = (mobileNumber: string) =>
  marketplace.state.users.find((person) => person.mobileNumber === mobileNumber)!.id
/**
 * All five conditions have to hold for a listing to count as on sale. The result holds the
 * marketplace's own records, not copies, so a test can watch `saleStatus` change on them.
 */
const onSale = (mobileNumber: string) =>
  marketplace.state.products.filter(
    ({ sellerId, saleStatus, reviewStatus, saleMethod, expiresAt }) =>
      sellerId === idOf(mobileNumber) &&
      saleStatus === 'Available' &&
      reviewStatus === 'Approved' &&
      saleMethod === 'direct' &&
      expiresAt > Date.now(),
  )
/**
 * Matches the first argument only, whichever service was called, so a name recorded twice counts
 * twice.
 */
const events = (name: string) => serviceCalls.filter(({ args }) => args[0] === name)
const open = (id: string) => act(async () => navigate('ProductDetailsScreen', { id }))

describe('who sells the product', () => {
  // `props` are spread last and override the defaults: a private, unrated seller of mobiles. The
  // completion rate is a separate argument because it sits deeper, inside `item`.
  const draw = (props: Partial<Parameters<typeof VelmoReliableProfile>[0]>, completion_rate = 0) => {
    // The card is rendered without the app here, so the English texts are loaded by hand.
    loadTexts('en')
    const rates = { completion_rate, cancellation_rate: 0, reliability_badge: false }
    const item = { seller_id: 's1', seller_name: 'Sara', rates }
    render(
      <VelmoReliableProfile
        item={item}
        isMerchant={false}
        sellerRate={undefined}
        categoryName="Mobiles"
        {...props}
      />,
    )
  }

  // 89.9 and 90 lie on either side of the limit. `draw` leaves `reliability_badge` false, so the
  // label follows the completion rate alone.
  test.each([
    [0, false],
    [89.9, false],
    [90, true],
    [100, true],
  ])('who completes %s %% of the sales is reliable: %s', (rate, isReliable) => {
    draw({}, rate)
    expect(screen.queryAllByText('Reliable Seller')).toHaveLength(isReliable ? 1 : 0)
  })

  test('private sellers of cars stay unnamed, shops never do', () => {
    draw({ categoryName: 'Cars' })
    // Nothing at all is drawn, not merely a card without a name.
    expect(screen.toJSON()).toBeNull()
    // `screen` follows the latest render, so the next expectation looks at the shop.
    draw({ categoryName: 'Cars', isMerchant: true, sellerRate: { rate: 3.7 } })
    expect(screen.getByTestId('txtRatingValue')).toHaveTextContent('3.7')
  })

  test('a shop without a rating shows the usual one', () => {
    // A rate of 0 counts as no rating, like undefined.
    draw({ isMerchant: true, sellerRate: { rate: 0 } })
    expect(screen.getByTestId('txtRatingValue')).toHaveTextContent('4.5')
  })
})

describe('a shop’s profile', () => {
  // Limits the queries to the profile, as a product screen may be mounted beneath it. It is a
  // function because the profile must be open before it can be looked up.
  const page = () => within(screen.getByTestId('screenSellerProfile'))

  test('opens from a product, shows what is on sale, and leads to one product above the other', async () => {
    const user = await signIn(marketplace, BUYER)
    // `SellerInfo` records a visit only for a stored user with a `user_id`, so one is written to
    // storage before the app opens.
    const stored = JSON.parse((await AsyncStorage.getItem('USER'))!)
    await AsyncStorage.setItem('USER', JSON.stringify({ ...stored, user_id: user.number }))
    const [first, second] = onSale(SHOP)
    await openApp()
    await open(first!.id)
    fireEvent.press(await screen.findByText('View Profile'))
    await waitFor(() => expect(currentRoute()?.params).toEqual({ sellerId: idOf(SHOP) }))

    expect(await page().findByTestId('txtSellerName')).toHaveTextContent('Mawj Mobile')
    // The event follows an asynchronous read of the stored user, hence the wait.
    await waitFor(() => expect(events('Visited_Seller_Profile')).toHaveLength(1))
    expect(events('Visited_Seller_Profile')[0]!.args[1]).toMatchObject({
      SellerID: idOf(SHOP),
      BuyerID: user.number,
    })

    // The card is found by the name of its model, which the listing refers to by id. Several cards
    // may share that name, so the first is pressed.
    const model = marketplace.state.models.find(({ id }) => id === second!.modelId)!
    const [card] = await page().findAllByText(model.fullNameEn)
    fireEvent.press(card!)
    await waitFor(() => expect(currentRoute()?.name).toBe('ProductDetailsScreen'))
    await act(async () => goBack())
    // The product was opened above the profile and did not replace it, so one step back returns to
    // the profile.
    expect(currentRoute()?.name).toBe('SellerProfileScreen')
  })

  test('scrolls from anywhere, as do the photos of each card, but what the details cover stays closed', async () => {
    await openApp()
    await act(async () => navigate('SellerProfileScreen', { sellerId: idOf(SHOP) }))
    const [photo] = await waitFor(() => page().getAllByTestId('imgProduct'))
    // Lists the ancestors from the nearest outwards: for a photo in a card in a list, the card
    // comes before the list.
    const around = (element: ReactTestInstance): ReactTestInstance[] =>
      element.parent ? [element.parent, ...around(element.parent)] : []
    // That order makes the first scroll view the card's strip of photos and the second the list
    // around all cards.
    const [photos, list] = around(photo!).filter(({ type }) => String(type) === 'RCTScrollView')

    /** React Native lets nothing scroll inside of what has taken the touch. */
    const isTaken = (row: ReactTestInstance, pageY: number) =>
      around(row).some(({ props }) =>
        [props.onStartShouldSetResponderCapture, props.onStartShouldSetResponder].some((takes) =>
          takes?.({ nativeEvent: { pageY } }),
        ),
      )
    // Two heights on the screen: 10 is where the details lie, 800 is well below them.
    const [onDetails, below] = [10, 800]
    // Around the list nothing takes the touch even over the details, so a drag from there scrolls.
    // Inside a card the touch is taken only where the details cover it, which keeps a hidden card
    // from opening.
    expect(isTaken(list!, onDetails)).toBe(false)
    expect(isTaken(photos!, below)).toBe(false)
    expect(isTaken(photos!, onDetails)).toBe(true)

    fireEvent.press(photo!)
    await waitFor(() => expect(currentRoute()?.name).toBe('ProductDetailsScreen'))
  })

  test('reviews come page by page, and the last one ends the list', async () => {
    await openApp()
    await act(async () => navigate('SellerProfileScreen', { sellerId: idOf(SHOP) }))
    fireEvent.press(await page().findByTestId('txtreviews'))
    await waitFor(() => expect(page().getAllByTestId('txtReviewerName')).toHaveLength(10))
    // The summary shows the total of all reviews, not the number of rows drawn.
    expect(page().getByTestId('txtReviewCount')).toHaveTextContent('12 Reviews')
    // Rows beyond the first ten are drawn on a phone alone, which lays them out.
    fireEvent(page().getByTestId('scrollView'), 'endReached')
    // Looks at the list's data because the added rows are not rendered in the test.
    await waitFor(() => expect(page().getByTestId('scrollView').props.data).toHaveLength(12))
  })

  test('tells an empty shop from one that could not be read', async () => {
    failAtOnce()
    await openApp()
    // A single failure: the first read gets a 502 and the retry is answered.
    await control(marketplace, 'fault', { path: 'product/user', status: 502, times: 1 })
    await act(async () => navigate('SellerProfileScreen', { sellerId: idOf(SHOP) }))
    // `findByText` rejects two matches, so this also checks that the notice appears once, not
    // again in the tab.
    fireEvent.press(await page().findByText('Try again'))
    await waitFor(() => expect(page().getAllByTestId('cardVelmoProduct')).not.toHaveLength(0))

    // The buyer's account has nothing on sale, and the same screen now shows the text for an empty
    // list.
    await act(async () => navigate('SellerProfileScreen', { sellerId: idOf(BUYER) }))
    await page().findByText('This account has no listings yet')
  })
})

describe('a seller’s own listing', () => {
  // Stops with the question on screen and the deletion not yet confirmed. The returned product is
  // the marketplace's record, which later shows whether the deletion took place.
  const askToDelete = async () => {
    await signIn(marketplace, SELLER)
    const [product] = onSale(SELLER)
    await openApp()
    await open(product!.id)
    fireEvent.press(await screen.findByText('Delete Product'))
    return product!
  }

  test('is deleted after a question, and the seller lands on the other ones', async () => {
    const product = await askToDelete()
    fireEvent.press(await screen.findByText('Keep this product listing'))
    // The question has to be gone before it is asked again, or the next lookup could find the old
    // one.
    await waitFor(() => expect(screen.UNSAFE_queryByType(ModalDeleteProduct)).toBeNull())
    expect(product.saleStatus).toBe('Available')

    fireEvent.press(screen.getByText('Delete Product'))
    fireEvent.press(await screen.findByText('Delete listing'))
    await waitFor(() => expect(currentRoute()?.name).toMatch(/^My/))
    expect(product.saleStatus).toBe('Deleted')
    expect(events('Seller delete product')[0]!.args[1]).toMatchObject({ 'Product ID': product.id })
  })

  test('is deleted without calling the seller back from another screen', async () => {
    const product = await askToDelete()
    // Holds back the answer about this product until `release` is called, which leaves time to
    // change screens during the deletion.
    const release = holdAnswers(product.id)
    fireEvent.press(await screen.findByText('Delete listing'))
    await act(async () => navigate('SellerProfileScreen', { sellerId: idOf(SHOP) }))
    release()
    // The event shows that the deletion has been dealt with. Checking the route earlier would miss
    // a late jump.
    await waitFor(() => expect(events('Seller delete product')).toHaveLength(1))
    expect(product.saleStatus).toBe('Deleted')
    expect(currentRoute()?.name).toBe('SellerProfileScreen')
  })

  test('can be deleted again after no answer, and counts as deleted when only the answer got lost', async () => {
    const product = await askToDelete()
    // Both faults build on this and serve one request each: the first fails without deleting, the
    // second deletes but loses the reply.
    const fault = { path: product.id, method: 'DELETE', times: 1 }
    await control(marketplace, 'fault', { ...fault, status: 502, body: { message: 'Bad gateway' } })
    await control(marketplace, 'fault', { ...fault, noReply: 'afterwards' })
    fireEvent.press(await screen.findByText('Delete listing'))
    await screen.findByText(/couldn't reach Velmo/)
    expect(product.saleStatus).toBe('Available')

    // The question is still open after the failure, so its button can be pressed again directly.
    fireEvent.press(await screen.findByText('Delete listing'))
    await waitFor(() => expect(currentRoute()?.name).toMatch(/^My/))
    expect(product.saleStatus).toBe('Deleted')
  })

  test('stays, and says why, when the server refuses', async () => {
    const product = await askToDelete()
    // The same text is sent by the server and looked for on the screen, so the seller must see the
    // server's own reason.
    const body = { code: 400, message: 'This listing has a paid bid.' }
    await control(marketplace, 'fault', { path: product.id, method: 'DELETE', status: 400, body })
    fireEvent.press(await screen.findByText('Delete listing'))
    await screen.findByText(body.message)
    // A refusal closes the question, whereas a missing answer leaves it open for another attempt.
    await waitFor(() => expect(screen.queryByTestId('modalDeleteProduct')).toBeNull())
    expect(currentRoute()?.name).toBe('ProductDetailsScreen')
  })
})

test('a shared link opens the product, and only what was shared is counted', async () => {
  // Stands in for the system's share sheet. It first reports a dismissal, which must not count as
  // sharing.
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.dismissedAction })
  const [product, other] = onSale(SHOP)
  await openApp()
  await open(product!.id)
  // It can be shared once the product is there.
  await waitFor(() => expect(screen.getByTestId('btnShare')).toBeEnabled())
  fireEvent.press(screen.getByText('Share'))
  await waitFor(() => expect(share).toHaveBeenCalledTimes(1))
  expect(events('Share_a_product')).toHaveLength(0)

  share.mockResolvedValue({ action: Share.sharedAction })
  fireEvent.press(screen.getByText('Share'))
  // One completed share leaves two records of this name; the dismissed one before it left none.
  await waitFor(() => expect(events('Share_a_product')).toHaveLength(2))
  // The event carries the product's number, while the route at the end is matched by its id.
  expect(events('Share_a_product')[0]!.args[1]).toMatchObject({ 'Product Id': product!.number })

  const { message } = share.mock.calls[0]![0] as { message: string }
  // Another product is opened first, so the final route can only come from the link.
  await open(other!.id)
  await openLink(message)
  await waitFor(() => expect(currentRoute()?.params).toMatchObject({ id: product!.id }))
})
