import { useSetting } from '#/app/config/settings'
import { useParam } from '#/data/store'
import { hasFeeArrived } from '#/features/payment/shared/listingFee'
import { useIsChecking } from '#/features/payment/shared/settle'
import { navigate } from '#/navigation/navigate'
import { useLatestPress } from '#/navigation/useLatestPress'

/**
 * The fee for the draft, and the way to pay it. The server charges what its setting says now, so that stands before what the
 * draft noted.
 */
export function useListingFee() {
  const { listingFeeAmount, isListingFeeEnabled = false } = useParam('selling')
  const amount = useSetting('listing_fees') || listingFeeAmount || 1
  const press = useLatestPress()

  async function pay() {
    const isLatest = press()
    // An earlier payment may have arrived since, or a link have led the seller elsewhere: perhaps to pay for something else.
    if ((await hasFeeArrived()) || !isLatest()) return
    navigate('Payment', {
      product: { _id: 'ProductNotCreatedYet' },
      isListingFeeEnabled,
      productAmout: amount,
      buyerPromocodeId: null,
      bidId: null,
      actionType: 'sell',
      routeName: 'guestRoute',
    })
  }

  /** `isChecking`: an earlier fee is asked after. */
  return { amount, pay, isChecking: useIsChecking('fee') }
}
