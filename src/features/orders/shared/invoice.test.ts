import { loadTexts } from '#/i18n/translate'

import { getInvoiceName, type Invoice, invoiceAddress } from './invoice'

test.each<[string, unknown, string]>([
  ['zatca', 1, 'Invoice v.1'],
  ['zatca', 2, 'Invoice v.2'],
  ['zatca', '1', 'Invoice v.2'],
  ['velmo', 1, 'Previous invoice'],
  ['creditNote', 1, 'Credit Note'],
  ['', 1, 'Credit Note'],
])('an invoice of the format "%s" and version %j is called "%s"', (invoice_format, version, name) => {
  loadTexts('en')
  expect(getInvoiceName({ invoice_format, version } as Invoice)).toBe(name)
})

test('only a local marketplace’s own invoices come without encryption', () => {
  const server = 'http://10.0.2.2:4400/'
  expect(invoiceAddress('10.0.2.2:4400/invoices/1.pdf', server)).toBe('http://10.0.2.2:4400/invoices/1.pdf')
  expect(invoiceAddress('files.example/1.pdf', server)).toBe('https://files.example/1.pdf')
  expect(invoiceAddress('10.0.2.2:44001/1.pdf', server)).toBe('https://10.0.2.2:44001/1.pdf')
})
