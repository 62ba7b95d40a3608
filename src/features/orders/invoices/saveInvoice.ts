import { showAlert } from '#/platform/alert'
import { crash } from '#/platform/crash'
import { downloadPdf, type PdfDownload } from '#/platform/downloadPdf'

/** Saves an invoice on the device and says how that went. On iOS the screens themselves tell of a success. */
export async function saveInvoice(invoice: PdfDownload) {
  try {
    const file = await downloadPdf(invoice)
    if (!file) showAlert('File downloaded')
    return file
  } catch (error) {
    crash.recordError(error)
    showAlert((error as Error).message || 'Error in download')
    throw error
  }
}
