import { File, Paths } from 'expo-file-system'

import type { PdfDownload } from './downloadPdf'
import { fetchPdf } from './fetchPdf'

export async function downloadPdf({ url, name, headers }: PdfDownload) {
  const file = new File(Paths.document, name)
  file.write(await fetchPdf(url, headers))
  return file.uri
}
