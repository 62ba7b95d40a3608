/*
 * A plain link can't send headers, so the bytes are fetched first and a detached link saves them.
 */
import type { PdfDownload } from './downloadPdf'
import { fetchPdf } from './fetchPdf'

export async function downloadPdf({ url, name, headers }: PdfDownload) {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(new Blob([await fetchPdf(url, headers)], { type: 'application/pdf' }))
  link.download = name
  link.click()
  // Until it is revoked, the URL keeps the whole blob in memory.
  URL.revokeObjectURL(link.href)
  return undefined
}
