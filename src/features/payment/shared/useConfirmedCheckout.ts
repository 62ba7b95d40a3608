import { keepPayment } from '#/data/openPayments'
import type { PaidThing } from '#/data/paymentState'
import type { Id } from '#/data/records'
import { useIsInFront } from '#/navigation/useIsInFront'

/** Something that the marketplace has opened to be paid. `id` is that of the payment on record. */
type Checkout = { id: Id; thing: PaidThing }

/**
 * The last step before money can move: the payment is on record then, and the buyer still here, with the price that they
 * have pressed for. It may have changed since, and the marketplace charges the latest. Answers nothing otherwise.
 */
export function useConfirmedCheckout(confirm = async () => true) {
  const isInFront = useIsInFront()
  return async <Opened extends Checkout>(opening: Promise<Opened | undefined>) => {
    const checkout = await opening
    // What is on record counts as charged, so nothing may stop it after that.
    if (!checkout || !(await confirm()) || !isInFront()) return undefined
    await keepPayment(checkout.id, checkout.thing)
    return checkout
  }
}
