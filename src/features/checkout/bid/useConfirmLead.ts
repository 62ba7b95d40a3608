import { useMoney } from '#/app/helpers/money'
import type { Product } from '#/data/records'
import { readHighestBid } from '#/features/product/shared/bids/readHighestBid'
import { translate } from '#/i18n/translate'
import { useIsInFront } from '#/navigation/useIsInFront'
import { showAlert } from '#/platform/alert'

type Shown = { product: Product; highestBid: number; bid: number }

/**
 * Whether the buyer's bid is still above the highest one. If not, they are told, and `onOutbid` receives the new highest
 * bid. Who bids less than the highest bid on the screen does so knowingly.
 */
export function useConfirmLead(onOutbid: (highestBid: number) => void) {
  const money = useMoney()
  const isInFront = useIsInFront()
  return async ({ product, highestBid, bid }: Shown) => {
    if (bid <= highestBid) return true
    // Without an answer, the highest bid on the screen is the latest known.
    const { amount = 0 } = await readHighestBid(product._id).catch(() => ({ amount: highestBid }))
    const latest = Math.ceil(amount)
    if (bid > latest) return true
    if (!isInFront()) return false
    onOutbid(latest)
    const message = translate('bidding.hasRisen', { amount: money(latest, { precision: 0 }) })
    showAlert(translate('enterHigherBid'), message, [{ text: translate('ok') }])
    return false
  }
}
