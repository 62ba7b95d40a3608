import { translate } from '#/i18n/translate'
import { showAlert } from '#/platform/alert'
import { crash } from '#/platform/crash'
import { downloadPdf, type PdfDownload } from '#/platform/downloadPdf'

/** Saves an invoice on the device, and says so when that fails. Only iOS returns the file. */
export async function saveInvoice(invoice: PdfDownload) {
  try {
    return await downloadPdf(invoice)
  } catch (error) {
    crash.recordError(error)
    showAlert(translate('invoiceNotSaved'), undefined, [{ text: translate('ok') }])
    throw error
  }
}
