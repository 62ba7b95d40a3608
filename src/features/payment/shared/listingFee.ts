import { readSetting } from '#/app/config/settings'
import { MixpanelParams } from '#/constants/events'
import { PAYMENT_STATUS } from '#/constants/tables'
import { updateSelling } from '#/data/actions'
import { type ApiEnvelopeV2, postAPI, putAPI, resultOf } from '#/data/http'
import type { CardPurchase, Id } from '#/data/records'
import { store } from '#/data/store'
import { V2 } from '#/data/url'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import type { RootParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'
import { platformName } from '#/platform/device'

import { splitFee } from './feeSplit'

/** The fee that a seller is about to pay, for a listing that may not exist yet. */
export type Fee = { productId: Id; amount: number; isListingFeeEnabled: boolean }

export type FeeCheckout = { checkoutId: string; paymentId: Id; paymentNumber: string }

/** Opens a checkout for the fee. Says so when there is none. */
export async function payListingFees(
  paymentType: CardPurchase['paymentType'],
): Promise<FeeCheckout | undefined> {
  const wanted = { paymentType, sourcePlatform: `client-${platformName}` }
  try {
    const call = postAPI<ApiEnvelopeV2<FeeCheckout>>(`${V2}payment/checkout/listing-fees`, wanted)
    return await resultOf(call, ({ responseData }) => responseData)
  } catch (error) {
    crash.recordError(error)
    openToast(translate('paymentFailedMessage.message'), 'e')
    return undefined
  }
}

const PAUSE = 15_000
const ATTEMPTS = 4

/** The one poll that runs: a further payment replaces it. */
let poll: ReturnType<typeof setInterval> | undefined

/** Asks once more for the latest fee, as long as it hasn't arrived. */
let askAgain: (() => Promise<boolean>) | undefined

/** Whether a fee that was given up has arrived after all. If so, its page opens, and nobody pays twice. */
export const hasFeeArrived = async () => (await askAgain?.()) ?? false

/**
 * Asks until the fee has arrived, and opens the page that says whether it has. This belongs to the payment, not to a
 * screen: the seller may be at their bank, or have gone elsewhere. `onEnd` isn't called for a poll that was replaced.
 */
export function checkListingFeeStatus(checkout: FeeCheckout, fee: Fee, onEnd?: () => void) {
  let asked = 0
  let isPaid = false

  function end(status: string, more?: object) {
    clearInterval(poll)
    onEnd?.()
    const { productId, isListingFeeEnabled, amount } = fee
    const result: RootParams['SellerPaymentStatus'] = {
      status,
      productId,
      isListingFeeEnabled,
      productAmount: amount,
      ...more,
    }
    navigate('SellerPaymentStatus', result)
    mixpanel.track(MixpanelParams.Listing_fee_payment, result)
  }

  async function hasArrived() {
    // An answer counts however late it comes, but once.
    if (!(await isAcknowledged(checkout)) || isPaid) return isPaid
    isPaid = true
    if (askAgain === hasArrived) askAgain = undefined
    store.dispatch(updateSelling(checkout))
    const { user, settings } = store.getState().params
    const parts = splitFee(fee.amount, readSetting(settings, 'vat_percentage'))
    end(PAYMENT_STATUS.SUCCESS, { sellerId: user?._id, ...parts, fee: fee.amount })
    return true
  }

  async function ask() {
    if (asked === ATTEMPTS) return end(PAYMENT_STATUS.FAILED)
    asked++
    await hasArrived()
  }

  askAgain = hasArrived
  clearInterval(poll)
  poll = setInterval(ask, PAUSE)
  void ask()
}

async function isAcknowledged({ paymentNumber, paymentId }: FeeCheckout) {
  try {
    const call = putAPI<ApiEnvelopeV2<{ paymentStatus: string }>>(
      `${V2}payment/acknowledgement/listing-fees`,
      { paymentNumber, paymentId },
    )
    return (await resultOf(call, ({ responseData }) => responseData?.paymentStatus)) === 'Completed'
  } catch (error) {
    crash.recordError(error)
    return false
  }
}
