import type { ListingFee } from '#/data/drafts'
import { type ApiEnvelopeV2, postAPI, resultOf } from '#/data/http'
import type { CardPurchase } from '#/data/records'
import { V2 } from '#/data/url'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { closeWhere } from '#/navigation/navigate'
import type { PaymentParams } from '#/navigation/params'
import { crash } from '#/platform/crash'
import { platformName } from '#/platform/device'

import { isPaidAlready } from './settle'
import { usableCheckout } from './usableCheckout'

const FEE_PAGES = ['ListingSecurityMessage', 'UnfulfillmentSecurityFeePage', 'SellerPaymentMessage'] as const

export const isFeePage = (name: string) => FEE_PAGES.some((page) => page === name)

/** Back must not lead to a fee that is paid, or that nobody asks for any more. */
export const closeFeePages = () =>
  closeWhere(
    ({ name, params }) => isFeePage(name) || (params as PaymentParams | undefined)?.actionType === 'sell',
  )

/** Opens a checkout for the fee. Says so when there is none. */
export async function payListingFees(
  paymentType: CardPurchase['paymentType'],
): Promise<ListingFee | undefined> {
  const wanted = { paymentType, sourcePlatform: `client-${platformName}` }
  try {
    const call = postAPI<ApiEnvelopeV2<ListingFee>>(`${V2}payment/checkout/listing-fees`, wanted)
    return await resultOf(call, ({ responseData }) =>
      usableCheckout(responseData, 'checkoutId', 'paymentId', 'paymentNumber'),
    )
  } catch (error) {
    crash.recordError(error)
    openToast(translate('paymentFailedMessage.message'), 'e')
    return undefined
  }
}

/** Whether an earlier fee has arrived, or may have. If so, its page opens, and nobody pays twice. */
export const hasFeeArrived = () => isPaidAlready('fee')
