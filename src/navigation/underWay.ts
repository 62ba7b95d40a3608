import type { RootParams } from './params'

type Route = { name: string }

const LISTING: string[] = [
  'PreListingWalkthrough',
  'Categories',
  'Brands',
  'Models',
  'Variants',
  'FirstConfirmationPage',
  'PresetConditions',
  'DeviceStatus',
  'DeviceListingStatus',
  'Photos',
  'DeviceTradeIns',
  'RecommendedPriceScreen',
  'DirectSaleScreen',
  'BiddingScreen',
  'PriceListingEditScreen',
  'PersonalDetailsScreen',
  'AddAddressScreen',
  'AddBankDetailsScreen',
  'PriceConfirmation',
  'ListingSecurityMessage',
  'UnfulfillmentSecurityFeePage',
  'SellerPaymentMessage',
] satisfies (keyof RootParams)[]

/** The pages of a checkout and of its payment. */
const CHECKOUT: string[] = [
  'OrderSummary',
  'Payment',
  'TabbyPayment',
  'TamaraPayment',
  'TamamPayment',
] satisfies (keyof RootParams)[]

/** They say how it went. Once the pages before them are closed, they only thank. */
const RESULTS: string[] = [
  'SellerPaymentStatus',
  'PreApprovedListingMessage',
  'OrderStatusScreen',
] satisfies (keyof RootParams)[]

/** Whether a page is a step of a listing, to which its seller can go back from later ones. */
export const isListingStep = (name: string) => LISTING.includes(name)

/** Whether something is under way on a page of the stack, which only its user may close. */
export function isUnderWay({ name }: Route, at: number, routes: readonly Route[]): boolean {
  if (isListingStep(name) || CHECKOUT.includes(name)) return true
  const before = routes[at - 1]
  return RESULTS.includes(name) && !!before && isUnderWay(before, at - 1, routes)
}
