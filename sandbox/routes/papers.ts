/*
 * Builds the PDF papers of an order, the terms and conditions, and small pages for links that
 * leave the app. An order's paper is a title above rows of label and value: orderRows gives the
 * lines that invoices and shipping labels share, and buyerRows or sellerRows adds the money on
 * invoices. Whatever can't be found ends in the same refusal with status 404.
 */
import { isoDate, Refusal, type Call, type Routes } from '../http'
import { byId, known } from '../lookup'
import { paidAt } from '../orders'
import { createPdf, pdfReply } from '../pdf'
import type { Order } from '../records'

/**
 * The value is optional because the terms are rows with a label alone.
 */
type Rows = [label: string, value?: string][]

/** Documents and pages that are opened by their bare address, without any of the app's headers. */
export const paperRoutes: Routes = ({ root }) => {
  root.get('invoices/:file', (call) => {
    // The name abc-zatca-2-buyer.pdf gives the id abc, format zatca, version 2 and side buyer. A
    // name that does not fit leaves all parts undefined; Number(undefined) is NaN, which equals no
    // version, so the 404 follows.
    const [, id, format, version, side] = FILE.exec(call.param('file')) ?? []
    const order = byId(call.state.orders, id)
    const invoice = order?.invoices.find(
      (entry) => entry.format === format && entry.version === Number(version),
    )
    if (!order || !invoice) throw missing()
    const rows = side === 'seller' ? sellerRows(order) : buyerRows(order)
    return pdfReply(createPdf(TITLES[invoice.format], [...orderRows(call, order), ...rows]))
  })

  root.get('getPDF2.aspx', (call) => {
    const order = call.state.orders.find(({ tracking }) => tracking.waybill === call.query('awbNo'))
    // The waybill is tested as well as the order, since an order that has none yet could match a
    // request without a number.
    if (!order?.tracking.waybill) throw missing()
    const rows: Rows = [['Air waybill', order.tracking.waybill], ...orderRows(call, order)]
    return pdfReply(createPdf('Shipping label', rows))
  })

  root.get('uploads/termsAndCondition.pdf', () =>
    pdfReply(
      createPdf(
        'Terms and conditions',
        TERMS.map((line) => [line]),
      ),
    ),
  )

  root.get('outside/:place', (call) => {
    const place = OUTSIDE[call.param('place')]
    if (!place) throw missing()
    const page = `<!doctype html><meta name="viewport" content="width=device-width"><title>${place}</title><h1>${place}</h1>`
    return new Response(page, { headers: { 'content-type': 'text/html; charset=utf-8' } })
  })
}

/** What the app's links to other sites open here. */
const OUTSIDE: Record<string, string | undefined> = {
  store: "The app's page in the store",
  chat: 'The chat with the support team',
  messenger: "The messenger's page in the store",
  device: 'The form for a device that the catalogue lacks',
}

/**
 * Hyphens separate the parts, so none of them may contain one: an order whose id had a hyphen
 * could not be reached by this name.
 */
const FILE = /^(\w+)-(\w+)-(\d+)-(buyer|seller)\.pdf$/
const missing = () => new Refusal('This document does not exist.', 'هذا المستند غير موجود.', {}, 404)

/**
 * Keyed by the invoice's format; a new format needs its title here.
 */
const TITLES = { zatca: 'Tax invoice', velmo: 'Invoice', creditNote: 'Credit note' }

const TERMS = [
  'Sellers describe their devices truthfully and ship them within two days.',
  'Buyers check the device after delivery; their money is held until then.',
  'A device that is not as described goes back, and the buyer gets the money back.',
  'The service fee is shown before each purchase and each listing.',
]

function orderRows({ state }: Call, order: Order): Rows {
  const product = known(state.products, order.productId)
  return [
    ['Order', order.number],
    ['Date', isoDate(paidAt(order)).slice(0, 10)],
    ['Device', known(state.models, product.modelId).fullNameEn],
    ['Currency', state.countries.find(({ code }) => code === order.country)?.currency],
  ]
}

/** Only the lines that say something. */
const amounts = (lines: [label: string, amount: number][]): Rows =>
  lines.filter(([, amount]) => amount).map(([label, amount]) => [label, amount.toFixed(2)])

/**
 * Only the discount is negated, as it lowers what the buyer pays. The total is the stored one, not
 * a sum of these rows. Without a discount the value is -0, which amounts drops like any other
 * zero.
 */
const buyerRows = ({ price, buyerAmounts }: Order) =>
  amounts([
    ['Price', price],
    ['Service fee', buyerAmounts.commission],
    ['VAT on the service fee', buyerAmounts.vat],
    ['Delivery', buyerAmounts.shipping],
    ['Property tax', buyerAmounts.tax],
    ['Guarantee', buyerAmounts.guarantee],
    ['Add-ons', buyerAmounts.addOns],
    ['VAT on add-ons', buyerAmounts.addOnsVat],
    ['Discount', -buyerAmounts.discount],
    ['Total', buyerAmounts.total],
  ])

/**
 * For the seller the signs turn: the fee and its VAT come off the price, and a discount is given
 * back. A price of 1000 with a fee of 50, VAT of 7.5 and no discount reads 1000.00, -50.00 and
 * -7.50, then the stored payout.
 */
const sellerRows = ({ price, sellerAmounts }: Order) =>
  amounts([
    ['Price', price],
    ['Service fee', -sellerAmounts.commission],
    ['VAT on the service fee', -sellerAmounts.vat],
    ['Discount', sellerAmounts.discount],
    ['Payout', sellerAmounts.payout],
  ])
