/*
 * Draws the checkout page of a payment and takes in its outcome. The page's buttons post a
 * decision to the page's own address, where the other route finds the same payment and hands the
 * outcome to hearProvider. The script then signals the app in the way of that payment type, as
 * chosen by signalsOf. Closing posts nothing, so by itself it leaves the payment as it was.
 */
import { languageOf, numberOf, Refusal, textOf, WEB_DOMAIN, type Call, type Routes } from '../http'
import { known } from '../lookup'
import { hearProvider, isByCard } from '../payments'
import type { Payment, PaymentOutcome } from '../records'

type Decision = 'paid' | 'refused' | 'closed'
/**
 * The outcomes that may be posted. "closed" is missing because the page never sends it, and
 * "pending" has no button, so it comes only from other callers.
 */
const OUTCOMES: Partial<Record<string, PaymentOutcome>> = {
  paid: 'Paid',
  refused: 'Refused',
  pending: 'Pending',
}

/** What a provider's page does after each decision: a message to the app, or a move to another address. */
type Signal = { message: string } | { address: string }
/**
 * A decision without a signal, such as "refused" for TAMAM, makes the page show its closing text.
 * A payment type without an entry falls back to the address in signalsOf.
 */
const INSTALMENT_SIGNALS: Partial<Record<Payment['paymentType'], Partial<Record<Decision, Signal>>>> = {
  TABBY: {
    paid: { message: 'authorized' },
    refused: { message: 'rejected' },
    closed: { message: 'close' },
  },
  TAMARA: {
    paid: { message: 'approved' },
    refused: { message: 'declined' },
    closed: { message: 'canceled' },
  },
  TAMAM: { paid: { address: `https://${WEB_DOMAIN}/payment` } },
}

function signalsOf(payment: Payment) {
  // The address is the same for every decision and carries only the checkout id, so it does not
  // tell the app how the payment went.
  const back = { address: `velmo://result?id=${payment.checkoutId}` }
  // The fallback replaces a whole set, never a single decision: TAMAM's gaps stay gaps.
  return INSTALMENT_SIGNALS[payment.paymentType] ?? { paid: back, refused: back, closed: back }
}

/**
 * The path has to match the two routes below, because replies to the app hand this address out.
 */
export const payPageUrl = ({ origin }: Call, checkoutId: string) => `${origin}/pay/${checkoutId}`

/**
 * Stands in for all payment providers: `GET pay/<checkout id>` is their checkout page, for cards the 3-D Secure page.
 * The page, and the app's card module, tell the outcome by `POST pay/<checkout id>` with `{ outcome, amount? }`:
 * "paid", "refused" or "pending". An amount is what the buyer authorised, and has to be the payment's own.
 */
export const payRoutes: Routes = ({ root }) => {
  root.get('pay/:checkoutId', (call) => {
    const html = { 'content-type': 'text/html; charset=utf-8' }
    return new Response(drawPage(call, paymentInPath(call)), { headers: html })
  })
  root.post('pay/:checkoutId', (call) => {
    const payment = paymentInPath(call)
    const outcome = OUTCOMES[textOf(call.body.outcome)]
    if (!outcome) throw new Refusal('Say "paid", "refused" or "pending".')
    const { amount = payment.amount } = call.body
    // Without an amount the payment's own is used. For a payment of 250, a post of "paid" with 200
    // is heard as Refused, and so is "pending" with a wrong amount.
    return { outcome: hearProvider(payment, numberOf(amount) === payment.amount ? outcome : 'Refused') }
  })
}

function paymentInPath({ state, param }: Call) {
  const payment = state.payments.find(({ checkoutId }) => checkoutId === param('checkoutId'))
  if (!payment) throw new Refusal('This checkout does not exist.', 'عملية الدفع غير موجودة.', {}, 404)
  return payment
}

const TEXTS = {
  en: { title: 'Payment', paid: 'Pay', refused: 'Refuse', closed: 'Close', done: 'You can close this page.' },
  ar: { title: 'الدفع', paid: 'ادفع', refused: 'ارفض', closed: 'إغلاق', done: 'يمكنك إغلاق هذه الصفحة.' },
}
const NAMES: Partial<Record<Payment['paymentType'], string>> = {
  TABBY: 'Tabby',
  TAMARA: 'Tamara',
  TAMAM: 'Tamam',
}

/**
 * Language, country and currency come from the payment's user, not from the request, so the page
 * looks the same wherever it is opened.
 */
function drawPage({ state }: Call, payment: Payment) {
  const language = languageOf(state, payment.userId)
  const text = TEXTS[language]
  const { country } = known(state.users, payment.userId)
  const currency = state.countries.find(({ code }) => code === country)?.currency
  const name = isByCard(payment) ? '3-D Secure' : NAMES[payment.paymentType]
  // The id of a button is the decision itself. The script uses it as the posted outcome and as the
  // key into signals, so these words must match those in OUTCOMES and Decision.
  const buttons = (['paid', 'refused', 'closed'] as const)
    .map((decision) => `<button id="${decision}">${text[decision]}</button>`)
    .join('')
  // The script waits for its post before it signals, so the app does not react ahead of the
  // outcome. Messages go to the web view if there is one, else to the parent or opening window.
  // JSON.stringify turns the signals and the closing text into script literals, quotes included.
  return `<!doctype html>
<html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}">
<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${name} · ${text.title}</title>
<style>
  body { margin: 0; min-height: 100vh; display: grid; place-content: center; gap: 12px; padding: 24px;
    box-sizing: border-box; font: 16px system-ui, sans-serif; text-align: center; background: #f6f8fa }
  h1 { margin: 0; font-size: 20px } p { margin: 0 0 12px; font-size: 28px; font-weight: 600 }
  button { min-width: 260px; padding: 14px; border: 0; border-radius: 12px; font: inherit; background: #e4e9ef }
  #paid { background: #0071f2; color: #fff }
</style>
<h1 dir="ltr">${name}</h1>
<p dir="ltr">${payment.amount.toFixed(2)} ${currency}</p>
${buttons}
<script>
  const signals = ${JSON.stringify(signalsOf(payment))}
  // A browser build shows this page in a frame, which can't be seen moving: it is told the address instead.
  const frame = window.parent === window ? window.opener : window.parent
  const app = window.ReactNativeWebView ?? { postMessage: (text) => frame?.postMessage(text, '*') }
  async function decide(decision) {
    if (decision !== 'closed')
      await fetch('', {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ outcome: decision }),
      })
    const signal = signals[decision]
    if (signal?.message) app.postMessage(signal.message)
    else if (!signal) document.body.textContent = ${JSON.stringify(text.done)}
    else if (frame && !window.ReactNativeWebView) {
      frame.postMessage({ address: signal.address }, '*')
      window.close()
    } else location.href = signal.address
  }
  for (const button of document.querySelectorAll('button')) button.onclick = () => decide(button.id)
</script>
</html>`
}
