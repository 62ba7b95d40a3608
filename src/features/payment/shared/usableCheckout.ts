/**
 * A checkout with all that it takes to pay it, and to ask afterwards how it went. Any other counts as none, so that
 * nobody pays without a trace.
 */
export const usableCheckout = <Checkout extends object>(
  sent: Partial<Checkout> | undefined,
  ...needed: (keyof Checkout)[]
) => (sent && needed.every((field) => sent[field]) ? (sent as Checkout) : undefined)
