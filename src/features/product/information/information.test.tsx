/*
 * Opens the whole app against a simulated marketplace and checks the information sections of the
 * product page. Each test picks a product by category, navigates to its details screen and waits
 * for the FAQ before it looks further. Sections that depend on the seller's answers may come
 * later, so they are awaited separately. Faults, held replies and changed settings are set on the
 * marketplace before the page opens.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { setStringAsync } from 'expo-clipboard'
import { Linking } from 'react-native'

import { goBack, navigate } from '#/navigation/navigate'
import { config } from '#/platform/config'

import { currentRoute, failAtOnce, openApp } from '../../../../test/app'
import { control, holdAnswers, startMarketplace } from '../../../../test/marketplace'

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn() }))

let marketplace: ReturnType<typeof startMarketplace>

// Tests change the marketplace's settings and faults, so each starts with a new one and with empty
// storage.
beforeEach(async () => {
  await AsyncStorage.clear()
  marketplace = startMarketplace()
})

/** A product of the category that a private seller offers. */
function productOf(categoryName: string) {
  const { id } = marketplace.state.categories.find(({ nameEn }) => nameEn === categoryName)!
  // The conditions keep the expected sections stable: a merchant's product would tell its
  // condition differently, and the velmoChoice tag would bring another guarantee.
  const product = marketplace.state.products.find(
    ({ categoryId, source, saleStatus, tag }) =>
      categoryId === id && source === 'individual' && saleStatus === 'Available' && tag !== 'velmoChoice',
  )
  return product!
}

/**
 * The FAQ is awaited as a sign that the page is there, not that the answers have arrived.
 */
async function open(id: string) {
  await openApp()
  await act(async () => navigate('ProductDetailsScreen', { id }))
  await screen.findByTestId('modalFAQ')
}

/**
 * Maps the test id that stands for a section to a short name; the order of the entries has no
 * effect on the result.
 */
const SECTIONS = {
  txtProductDescriptionHeading: 'description',
  bannerWarranty: 'warranty',
  txtVelmoGuaranteeText: 'guarantee',
  txtModel: 'specifications',
  txtDealerWarranty: 'papers',
  imgProductCondition: 'grade',
  txtProductConditionDetail: 'answers',
  bannerVerified: 'verified',
  sectionPreviouslyAskedQuestions: 'questions',
  similarProductsScrollView: 'similar',
  modalFAQ: 'faq',
  txtProductID: 'contact',
}
/**
 * The anchors matter: without them 'txtModel' would also match 'txtModelLabel' and
 * 'txtModelValue', and one section would count three times.
 */
const anySection = new RegExp(`^(${Object.keys(SECTIONS).join('|')})$`)
/**
 * Matches come in the order of the rendered tree, so the names read from the top of the page to
 * the bottom.
 */
const sections = () =>
  screen.getAllByTestId(anySection).map(({ props }) => SECTIONS[props.testID as keyof typeof SECTIONS])

// Cars lack the description because its card is skipped for them, and the answers because
// conditionRows returns undefined. Their specifications have no model cell, so the papers stand
// for that part.
test.each([
  [
    'Mobiles',
    'description warranty guarantee specifications grade answers verified questions similar faq contact',
  ],
  ['Car Plates', 'description guarantee specifications answers verified questions similar faq contact'],
  ['Real Estate', 'description guarantee specifications answers verified questions similar faq contact'],
  ['Cars', 'papers grade similar faq contact'],
])('%s have their sections in order', async (category, expected) => {
  await open(productOf(category).id)
  // Repeated until it holds, since the sections built from answers appear after the FAQ.
  await waitFor(() => expect(sections().join(' ')).toBe(expected))
})

test('a similar product opens on top of this one', async () => {
  const { id, modelId } = productOf('Mobiles')
  await open(id)
  const [card] = await within(await screen.findByTestId('similarProductsScrollView')).findAllByTestId(
    'cardVelmoProduct',
  )
  fireEvent.press(card!)
  const opened = currentRoute()!.params as { id: string; productImages: string }
  const other = marketplace.state.products.find((product) => product.id === opened.id)!
  // The opened product shares the model but is another one, which shows that the viewed product
  // was filtered out of the row.
  expect(other.modelId).toBe(modelId)
  expect(opened.id).not.toBe(id)
  expect(opened.productImages).toContain(other.photos[0])

  // Going back must lead to the first product, which proves that the second was put on top and
  // didn't replace it.
  await act(async () => goBack())
  expect(currentRoute()!.params).toMatchObject({ id })
})

test('the guarantee tells its promises, and closes again', async () => {
  await open(productOf('Mobiles').id)
  // Every way of closing starts by opening the modal again, so each is tested on its own.
  for (const way of ['btnOk', 'btnClose', 'modalOutside']) {
    fireEvent.press(screen.getByTestId('txtShowMore'))
    expect(screen.getByTestId('txtVelmoGuaranteeSubTitle')).toHaveTextContent('Velmo protects your rights!')
    fireEvent.press(screen.getByTestId(way))
    await waitFor(() => expect(screen.queryByTestId('txtVelmoGuaranteeSubTitle')).toBeNull())
  }
})

test('questions open one by one, and lead to the support as the footer does', async () => {
  const { id } = productOf('Mobiles')
  await open(id)
  const questions = screen.getAllByTestId('txtFAQQuestion')
  expect(questions).toHaveLength(5)
  expect(screen.queryByTestId('txtFAQAnswer2')).toBeNull()
  fireEvent.press(questions[0]!)
  fireEvent.press(questions[1]!)
  // getByTestId throws if nothing is found, so the bare call is the assertion.
  screen.getByTestId('txtFAQAnswer1')

  Object.assign(config, { VELMO_WHATSAPP: 'https://chat.example' })
  const opened = jest.mocked(Linking.openURL).mockClear()
  fireEvent.press(screen.getByText('velmo | فيلمو'))
  fireEvent.press(screen.getByTestId('iconWhatsapp'))
  // Exactly two calls with the same target: one from the link in the answer, one from the footer.
  expect(opened.mock.calls).toEqual([['https://chat.example'], ['https://chat.example']])

  fireEvent.press(screen.getByTestId('iconCopy'))
  await screen.findByText('Product ID is Copied')
  expect(setStringAsync).toHaveBeenCalledWith(id)
})

test('without the seller’s answers the page says so, claims no check, and reads them again', async () => {
  failAtOnce()
  const fault = (kind: object) => control(marketplace, 'fault', { path: 'response/filter', ...kind })
  // Two failures cover the first read and the press on the retry button, so the read after that
  // can succeed.
  await fault({ status: 502, times: 2 })
  await open(productOf('Mobiles').id)
  const again = await screen.findByTestId('btnTryAgain')
  expect(screen.queryByTestId('bannerVerified')).toBeNull()
  fireEvent.press(again)
  await screen.findByTestId('btnTryAgain')

  // Nothing is pressed this time: leaving the page and coming back has to be enough to read the
  // answers again.
  act(() => navigate('SellerProfileScreen', { sellerId: marketplace.state.users[0]!.id }))
  await act(async () => goBack())
  await waitFor(() => expect(screen.getAllByTestId('txtQuestion')).not.toHaveLength(0))
  screen.getByTestId('bannerVerified')
})

test('a slow answer holds back no more than its own section', async () => {
  const release = holdAnswers('response/filter')
  await open(productOf('Mobiles').id)
  // The page has opened while the reply is still held, so its absence here shows that only the
  // questions wait for it.
  expect(screen.queryByTestId('txtQuestion')).toBeNull()
  release()
  await waitFor(() => expect(screen.getAllByTestId('txtQuestion')).not.toHaveLength(0))
})

test('the server’s setting takes the warranty off the page', async () => {
  marketplace.state.settings.SA.find(({ name }) => name === 'Warranty_banner_in_SPP')!.value = false
  await open(productOf('Mobiles').id)
  // The battery cell is built from the same answers as the warranty. Once it is there, a missing
  // banner is due to the setting and not to a reply still on its way.
  await screen.findByTestId('txtBatteryLife')
  expect(screen.queryByTestId('bannerWarranty')).toBeNull()
})
