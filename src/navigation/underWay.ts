import type { RootParams } from './params'

type Route = { name: string }

/** The pages of a listing, of a checkout and of its payment, each up to its end. */
const PAGES: (keyof RootParams)[] = [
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
  'SellerPaymentStatus',
  'PreApprovedListingMessage',

  'OrderSummary',
  'Payment',
  'TabbyPayment',
  'TamaraPayment',
  'TamamPayment',
  'OrderStatusScreen',
  'BidStatusScreen',
]

/** Whether something is under way on a page, which only its user may close. */
export const isUnderWay = ({ name }: Route) => PAGES.some((page) => page === name)
