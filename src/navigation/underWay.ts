import { useRoute } from '@react-navigation/native'
import { useEffect } from 'react'

import { PAYMENT_STATUS } from '#/constants/tables'

import type { OrderStatusRouteParams, RootParams } from './params'

type Route = { name: string; key?: string; params?: object }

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
]

/** The texts that are typed and not sent yet, by the pages that hold them. */
const typedTexts = new Set<{ page: string }>()

/** Counts the page as under way while a text is typed there. */
export function useTypedText(text: string) {
  const { key } = useRoute()
  const isTyped = text !== ''
  useEffect(() => {
    if (!isTyped) return
    const entry = { page: key }
    typedTexts.add(entry)
    return () => void typedTexts.delete(entry)
  }, [isTyped, key])
}

/** Pages that stay open after their end, to say how it went. */
const endedPages = new Set<string | undefined>()
export const noteEnd = ({ key }: Route) => void endedPages.add(key)

const hasEnded = ({ name, key, params }: Route) =>
  endedPages.has(key) ||
  (name === 'OrderStatusScreen' && (params as OrderStatusRouteParams).status === PAYMENT_STATUS.SUCCESS)

/** Whether something is under way on a page, which only its user may close. */
export const isUnderWay = (route: Route) =>
  [...typedTexts].some(({ page }) => page === route.key) ||
  (PAGES.some((page) => page === route.name) && !hasEnded(route))
