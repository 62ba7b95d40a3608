import { useQueryClient } from '@tanstack/react-query'
import { useRef, useState } from 'react'

import { MixpanelParams, SMART_LOCK_EVENTS } from '#/constants/events'
import { Bidding, PAYMENT_STATUS, Tags } from '#/constants/tables'
import { type ApiEnvelopeV2, type ApiError, postAPI } from '#/data/http'
import { readListing } from '#/data/listings'
import { readProfile } from '#/data/profile'
import type { Product } from '#/data/records'
import { V2 } from '#/data/url'
import { isAuthentication } from '#/data/user'
import { withTimeout } from '#/data/withTimeout'
import { showError } from '#/design/showError'
import { askWhetherGone } from '#/features/payment/shared/gone'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { useLatestPress } from '#/navigation/useLatestPress'
import { showAlert } from '#/platform/alert'
import { mixpanel } from '#/platform/analytics'
import { trackClickBuy } from '#/platform/attribution'
import { crash } from '#/platform/crash'
import { sessionRecording } from '#/platform/sessionRecording'

import { useCanPayBid } from './bidPayment'
import { useDeposit } from './buyingBar'
import { readHighestBid } from './useBiddingQuery'
import { PRODUCT_KEY } from '../page/useProductDetailsQuery'

type Purchase = {
  item: Product | undefined
  isSellerProduct: boolean
  isBiddingProduct: boolean
  /** The seller has accepted the buyer's bid, which is paid in place of the product's price. */
  isBidAccepted?: boolean
  highestBid: number | undefined
  /** Sends an event with the product's attributes. */
  trackProduct: (event: string) => void
  /** Asks for a missing e-mail address first, and ends the filming of the visit. */
  asksForEmail?: boolean
}

/** The way from a product to its order summary, for whoever buys, reserves or bids. */
export function useBuyRoad(purchase: Purchase) {
  const { item, isBiddingProduct } = purchase
  const isReservable = useDeposit(item) !== undefined
  const canPayBid = useCanPayBid(item)
  const press = useLatestPress()
  const queries = useQueryClient()
  const [isChecking, setChecking] = useState(false)
  const isUnderWay = useRef(false)

  async function buy() {
    if (isUnderWay.current) return
    if (isBiddingProduct && !isReservable && !canPayBid)
      return showAlert(translate('bidNeedsApplePayTitle'), translate('bidNeedsApplePay'), [
        { text: translate('ok') },
      ])
    isUnderWay.current = true
    setChecking(true)
    await openOrderSummary(purchase, {
      isLatest: press(),
      readProductAgain: () => queries.invalidateQueries({ queryKey: [PRODUCT_KEY] }),
    }).catch(crash.recordError)
    isUnderWay.current = false
    setChecking(false)
  }

  return { buy, isChecking }
}

type Page = { isLatest: () => boolean; readProductAgain: () => unknown }

async function openOrderSummary(purchase: Purchase, { isLatest, readProductAgain }: Page) {
  const { item, isBiddingProduct, trackProduct, asksForEmail } = purchase
  if (!item) return
  if (!(await isAuthentication())) return navigate('PhoneNumberScreen', { routeName: 'productStack' })

  if (asksForEmail) {
    const profile = await readProfile().catch((failure: ApiError) => failure)
    if (!isLatest()) return
    if (profile instanceof Error) return showError(profile.reason)
    if (!profile.email) return navigate('CompleteProfileScreen', { name: profile.name, fromSpp: true })
  }

  trackProduct('Clicked Buy Now')
  if (asksForEmail) {
    sessionRecording.trackEvent(SMART_LOCK_EVENTS.BUY_NOW_APP)
    sessionRecording.stop()
  }
  const listing = readListing(item._id)
  const [tellGone, isOnSale, acceptedBid, highestBid] = await Promise.all([
    askWhetherGone(item._id, listing),
    isStillOnSale(item),
    acceptedBidIn(listing),
    isBiddingProduct ? highestBidOf(item, purchase.highestBid) : undefined,
  ])
  // Who has left the product meanwhile isn't called back to it.
  if (!isLatest()) return
  if (tellGone) return tellGone()
  if (!isOnSale) return showPriceChanged(readProductAgain)
  if (!acceptedBid || item.bid_price) return showSummary(purchase, item, highestBid)
  const accepted = { ...purchase, isBiddingProduct: false, isBidAccepted: true }
  showPriceChanged(() => showSummary(accepted, { ...item, ...acceptedBid }))
}

function showSummary({ isBiddingProduct, ...purchase }: Purchase, item: Product, highestBid?: number) {
  trackClickBuy()
  navigate('OrderSummary', {
    product: item,
    isSellerProduct: purchase.isSellerProduct,
    highestBid: Math.ceil(highestBid ?? 0),
    showWarranty: item.tags === Tags.VelmoChoice,
    isBiddingProduct,
    status: purchase.isBidAccepted ? PAYMENT_STATUS.COMPLETE_BIDDING : undefined,
  })
  mixpanel.track(MixpanelParams.Buy_From_SPP_Details, {
    'Product type': isBiddingProduct ? Bidding.Bid : Bidding.Direct,
    productDetails: item,
  })
  crash.log(`${MixpanelParams.Buy_From_SPP_Details} data: ${JSON.stringify({ item })}`)
}

/** Whether the server still has the product at the price, and in the state, that the buyer saw. */
async function isStillOnSale({ _id, sell_price, status, sell_status }: Product) {
  try {
    const reply = await postAPI<ApiEnvelopeV2<{ code: number | string }>>(
      `${V2}product/validate-sell-data/${encodeURIComponent(_id)}`,
      // The server compares them with its own record, which may lack a status.
      { sell_price, status: status || undefined, sell_status },
    )
    return Number(reply.responseData?.code) === 200
  } catch {
    // The client has reported it.
    return false
  }
}

/**
 * The buyer's own bid that the seller has accepted. The page may lack it: who opens that while their session is being
 * renewed sees the price for everybody else.
 */
const acceptedBidIn = (listing: Promise<Product>) =>
  withTimeout(
    listing.then(
      ({ bid_id, bid_price }) => (bid_id && bid_price ? { bid_id, bid_price } : undefined),
      () => undefined,
    ),
    undefined,
    5000,
  )

/** The highest bid of now: others bid while the product's page is open. Without an answer it is the one on the page. */
const highestBidOf = ({ _id }: Product, shown: number | undefined) =>
  readHighestBid(_id).then(
    ({ amount }) => amount,
    () => shown,
  )

const showPriceChanged = (onContinue: () => unknown) =>
  showAlert(translate('priceChangedTitle'), translate('messagePriceChanged'), [
    { text: translate('btnPriceChaged'), onPress: onContinue },
  ])
