import type { SecurityFeeStatus } from '#/data/records'
import type { Selling } from '#/data/selling'
import { isFeeHeld } from '#/features/wallet/shared/queries'

export type GateInputs = Pick<Selling, 'isListingFeeEnabled' | 'isDelayedPublishingEnabled'> & {
  /** Missing when it couldn't be read, like the fee's status. */
  isKeySeller?: boolean
  /** The setting "repeat_unfulfillment_sf": only sellers who didn't deliver pay a fee. */
  chargesRepeatOffenders: boolean
  hasWallet: boolean
  transactions?: number
  /** Per cent. */
  cancellationRate?: number
  feeStatus?: SecurityFeeStatus | 'Not Set'
}

type ListingGateDecision =
  | 'post'
  | 'noAnswer'
  | 'PreApprovedListingMessage'
  | 'UnfulfillmentSecurityFeePage'
  | 'ListingSecurityMessage'
  | 'SellerPaymentMessage'

/** Whether a seller has left too many sales unfulfilled. */
const isRisky = ({ transactions = 0, cancellationRate = 0 }: GateInputs) =>
  transactions <= 2 ? cancellationRate > 50 : cancellationRate >= 66

/** Which page asks for the fee that the seller gets back. */
export const feePageOf = (chargesRepeatOffenders: boolean) =>
  chargesRepeatOffenders ? 'UnfulfillmentSecurityFeePage' : 'ListingSecurityMessage'

/** Where a confirmed listing goes. A draft whose flags no price step has written lacks them, and pays the small fee. */
export function listingGate(seller: GateInputs): ListingGateDecision {
  if (seller.isKeySeller) return 'PreApprovedListingMessage'
  if (seller.isListingFeeEnabled) {
    const isExempt = seller.chargesRepeatOffenders && !isRisky(seller)
    if (isExempt || isFeeHeld(seller.feeStatus)) return 'PreApprovedListingMessage'
    // Who may have left a fee with the marketplace, or may owe none, isn't asked for one.
    if (!seller.feeStatus || seller.isKeySeller === undefined) return 'noAnswer'
    return feePageOf(seller.chargesRepeatOffenders)
  }
  if (seller.hasWallet) return 'PreApprovedListingMessage'
  if (seller.isListingFeeEnabled === undefined) return 'SellerPaymentMessage'
  if (seller.isDelayedPublishingEnabled === undefined) return 'SellerPaymentMessage'
  return seller.isDelayedPublishingEnabled ? 'PreApprovedListingMessage' : 'post'
}

/** Whether the confirm button reads as the last one. */
export const postsAtOnce = (
  { isListingFeeEnabled, isDelayedPublishingEnabled }: Selling,
  isKeySeller: boolean,
  keySellersPay: boolean,
) =>
  isDelayedPublishingEnabled === false &&
  (isListingFeeEnabled === false || (isListingFeeEnabled === true && !keySellersPay && isKeySeller))
