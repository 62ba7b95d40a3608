/** The start of every PDF, behind which some programs hide a few bytes of their own. */
const SIGNATURE = '%PDF-'

/** Fetches a PDF. Rejects for anything else, such as an error page that came with status 200. */
export async function fetchPdf(url: string, headers: Record<string, string> = {}) {
  const response = await fetch(url, { headers })
  if (!response.ok) throw new Error(`The document didn't come: ${response.status}`)
  const bytes = new Uint8Array(await response.arrayBuffer())
  if (!String.fromCharCode(...bytes.subarray(0, 1024)).includes(SIGNATURE)) {
    throw new Error('What came is no PDF.')
  }
  return bytes
}
