import { useEffect, useState } from 'react'

import { readUser } from '#/data/storedUser'
import { V2 } from '#/data/url'
import { PdfView } from '#/design/PdfView'
import { dateText } from '#/i18n/dates'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'
import { showAlert } from '#/platform/alert'

import { InvoicePage } from './InvoicePage'
import { saveInvoice } from './saveInvoice'

/** The invoice of a deduction from a seller's security fee. */
export function SellerPaymentInvoice({ route }: ScreenProps<'SellerPaymentInvoice'>) {
  const { transactionId = '', orderId = '' } = route.params ?? {}
  const path = `transaction/${encodeURIComponent(transactionId)}/order/${encodeURIComponent(orderId)}`
  const url = `${V2}invoice/security-deduction/${path}`
  const [token, setToken] = useState<string>()
  const [isLoading, setLoading] = useState(true)

  useEffect(() => {
    void readUser().then((user) => setToken(user?.accessToken || user?.token || ''))
  }, [])

  async function download() {
    setLoading(true)
    const name = `Invoice-${dateText(new Date(), 'YYYYMMDDhhmmss', 'en')}.pdf`
    try {
      await saveInvoice({ url, name, headers: { token: token ?? '' } })
      showAlert(translate('InvoiceDownloadMessage'), undefined, [{ text: translate('ok') }])
    } catch {
      // The user has been told.
    }
    setLoading(false)
  }

  return (
    <InvoicePage isLoading={isLoading} onDownload={download}>
      {token !== undefined && (
        <PdfView
          testID="pdfInvoice"
          title={translate('invoice')}
          uri={url}
          headers={{ token }}
          onLoad={() => setLoading(false)}
          onError={() => setLoading(false)}
        />
      )}
    </InvoicePage>
  )
}
