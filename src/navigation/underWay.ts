import type { RootParams } from './params'

type Route = { name: string }

/** The pages of a listing, of a checkout and of its payment. */
const PAGES: string[] = [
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

/** Whether something is under way on a page of the stack, which only its user may close. */
export function isUnderWay({ name }: Route, at: number, routes: readonly Route[]): boolean {
  const before = routes[at - 1]
  return PAGES.includes(name) || (RESULTS.includes(name) && !!before && isUnderWay(before, at - 1, routes))
}
