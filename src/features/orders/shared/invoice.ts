import type { OrderDetail } from '#/data/records'
import { translate } from '#/i18n/translate'
import { config } from '#/platform/config'

export type Invoice = OrderDetail['invoice_urls'][number]

export function getInvoiceName({ invoice_format, version }: Pick<Invoice, 'invoice_format' | 'version'>) {
  if (invoice_format === 'zatca') return translate(version === 1 ? 'invoiceTitleOne' : 'invoiceTitleTwo')
  return translate(invoice_format === 'velmo' ? 'velmoInvoice' : 'creditNote')
}

/** The server leaves out the scheme. It is https, but for invoices of a local marketplace. */
export function invoiceAddress(url: string, server = config.DEFAULT_URL) {
  const { host, protocol } = new URL(server)
  return `${url.startsWith(`${host}/`) ? protocol : 'https:'}//${url}`
}
