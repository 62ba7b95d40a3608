import type { SecurityFeeStatus } from '#/data/records'
import type { Selling } from '#/data/selling'

export type GateInputs = Pick<Selling, 'isListingFeeEnabled' | 'isDelayedPublishingEnabled'> & {
  isKeySeller: boolean
  /** The setting "repeat_unfulfillment_sf": only sellers who didn't deliver pay a fee. */
  chargesRepeatOffenders: boolean
  hasWallet: boolean
  transactions: number
  /** Per cent. */
  cancellationRate: number
  feeStatus: SecurityFeeStatus | 'Not Set' | ''
}

type ListingGateDecision =
  | 'post'
  | 'PreApprovedListingMessage'
  | 'UnfulfillmentSecurityFeePage'
  | 'ListingSecurityMessage'
  | 'SellerPaymentMessage'

/** Whether a seller has left too many sales unfulfilled. */
const isRisky = ({ transactions, cancellationRate }: GateInputs) =>
  transactions <= 2 ? cancellationRate > 50 : cancellationRate >= 66

/** Where a confirmed listing goes. A draft whose flags no price step has written lacks them, and pays the small fee. */
export function listingGate(seller: GateInputs): ListingGateDecision {
  if (seller.isKeySeller) return 'PreApprovedListingMessage'
  if (seller.isListingFeeEnabled) {
    if (!seller.chargesRepeatOffenders) return 'ListingSecurityMessage'
    const isFeeHeld = seller.feeStatus === 'Available' || seller.feeStatus === 'OnHold'
    return isRisky(seller) && !isFeeHeld ? 'UnfulfillmentSecurityFeePage' : 'PreApprovedListingMessage'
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
