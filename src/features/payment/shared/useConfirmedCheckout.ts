import { keepPayment } from '#/data/openPayments'
import type { PaidThing } from '#/data/paymentState'
import type { Id } from '#/data/records'
import { useIsInFront } from '#/navigation/useIsInFront'

/** Something that the marketplace has opened to be paid. `id` is that of the payment on record. */
type Checkout = { id: Id; thing: PaidThing }

/** Stops a payment whose buyer has left its screen, where they last read that it is under way. */
export class BuyerHasLeft extends Error {}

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
    if (!isSame || !isInFront()) throw new BuyerHasLeft()
    await keepPayment(checkout.id, checkout.thing)
    return checkout
  }
}
