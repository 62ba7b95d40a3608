/*
 * Offers a product at a fixed price, or at the price of an accepted bid, with a small line below
 * that tells which of the two it is. The check and the way onward belong to the caller.
 */
import { AppText } from '#/design/AppText'
import { PALETTE } from '#/design/tokens'
import { formatAmount, translate } from '#/i18n/translate'

import { BuyButton } from './BuyButton'

type Props = {
  price: number
  /** Tells why the price isn't that of the product. */
  isBidAccepted?: boolean
  currency: string
  onBuy: () => unknown
  isChecking: boolean
}

export function BuyNowBar({ price, isBidAccepted = false, currency, onBuy, isChecking }: Props) {
  // Shown as text and also read out while the spinner hides it.
  const label = translate('buyNowFor', { amount: formatAmount(price), currency })
  return (
    <BuyButton testID="buyNowBtn" name={label} onPress={onBuy} isChecking={isChecking}>
      <AppText testID="btnBuyNow" size={16} weight="semi_bold" color={PALETTE.WHITE} align="center">
        {label}
      </AppText>
      <AppText size={11} color={PALETTE.WHITE} align="center">
        {translate(isBidAccepted ? 'bidAccepted' : 'secureFunds')}
      </AppText>
    </BuyButton>
  )
}
