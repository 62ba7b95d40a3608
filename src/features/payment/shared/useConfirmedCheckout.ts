import { keepPayment } from '#/data/openPayments'
import type { PaidThing } from '#/data/paymentState'
import type { Id } from '#/data/records'
import { translate } from '#/i18n/translate'
import { useIsInFront } from '#/navigation/useIsInFront'

import { openLine } from './tellOutcome'

/** Something that the marketplace has opened to be paid. `id` is that of the payment on record. */
type Checkout = { id: Id; thing: PaidThing }

/** For who has left the payment's screen, where they last read that their payment is under way. */
export const tellNothingWasCharged = () => openLine(translate('leftBeforePaying'), 'w')

/**
 * The last step before money can move: the payment is on record then, and the buyer still here, with the price that they
 * have pressed for. The marketplace charges the price at which it has opened the checkout, so `confirm` asks for it after
 * that. Answers nothing otherwise.
 */
export function useConfirmedCheckout(confirm: () => Promise<boolean | undefined> = async () => true) {
  const isInFront = useIsInFront()
  return async <Opened extends Checkout>(opening: Promise<Opened | undefined>) => {
    const checkout = await opening
    const isSame = checkout && (await confirm())
    if (!checkout || isSame === false) return undefined
    // What is on record counts as charged, so nothing may stop it after that.
    if (!isSame || !isInFront()) return void tellNothingWasCharged()
    await keepPayment(checkout.id, checkout.thing)
    return checkout
  }
}
