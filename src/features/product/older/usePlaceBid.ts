import { useSetting } from '#/app/config/settings'
import { type BidBody } from '#/data/actions'
import { validateBid } from '#/data/older/actions'
import type { Product } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { readUser } from '#/data/storedUser'
import { navigate } from '#/navigation/navigate'
import type { Navigation } from '#/navigation/params'

import type { BidCosts } from './BidCostSummary'

/** Has the server check a bid, which then leads to its payment. Guests are asked to sign in. */
export function usePlaceBid(product: Product, navigation: Navigation) {
  const dispatch = useDispatch()
  const shippingCharge = useSetting('shipping_charge_percentage')
  const biddingAmount = useSetting('bidding_amount')
  const promoCode = useParam('promocodeDate')

  return async (bidValue: number | string, { grandTotal, vat, commission }: BidCosts) => {
    const user = await readUser()
    if (!user?._id) return navigate('PhoneNumberScreen')
    const bid: BidBody = {
      product_id: product._id,
      bid_price: Number(bidValue),
      payment_type: '',
      grand_total: grandTotal,
      vat,
      commission,
      shipping_charge: shippingCharge,
      bidding_amount: biddingAmount,
    }
    dispatch(validateBid(bid, product, promoCode?._id ?? null, navigation))
  }
}
