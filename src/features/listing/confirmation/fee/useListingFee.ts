import { useSetting } from '#/app/config/settings'
import { useParam } from '#/data/store'
import { hasFeeArrived } from '#/features/payment/shared/listingFee'
import { useIsChecking } from '#/features/payment/shared/settle'
import { navigate } from '#/navigation/navigate'
import { useLatestPress } from '#/navigation/useLatestPress'

/** There is no product before the post. */
const NO_PRODUCT = 'ProductNotCreatedYet'

type Fee = { productId?: string; amount: number; isListingFeeEnabled: boolean }

/**
 * Opens the payment screen for the fee of a listing, unless an earlier payment has arrived since, or a link has led the
 * seller elsewhere meanwhile: perhaps to the payment of something else.
 */
export function usePayFee() {
  const press = useLatestPress()
  return async ({ productId = NO_PRODUCT, amount, isListingFeeEnabled }: Fee) => {
    const isLatest = press()
    if ((await hasFeeArrived()) || !isLatest()) return
    navigate('Payment', {
      product: { _id: productId },
      isListingFeeEnabled,
      productAmout: amount,
      buyerPromocodeId: null,
      bidId: null,
      actionType: 'sell',
      routeName: 'guestRoute',
    })
  }
}

/** The fee for the draft. The server charges what its setting says now, so that stands before what the draft noted. */
export function useListingFee() {
  const { listingFeeAmount, isListingFeeEnabled = false } = useParam('selling')
  const amount = useSetting('listing_fees') || listingFeeAmount || 1
  const payFee = usePayFee()
  return {
    amount,
    pay: () => payFee({ amount, isListingFeeEnabled }),
    /** An earlier fee is asked after. */
    isChecking: useIsChecking('fee'),
  }
}
