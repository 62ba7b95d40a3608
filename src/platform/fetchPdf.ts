/** The start of every PDF, behind which some programs hide a few bytes of their own. */
const SIGNATURE = '%PDF-'

const TIME_LIMIT = 30_000

/** Fetches a PDF. Rejects for anything else, such as an error page that came with status 200, and without an answer. */
export async function fetchPdf(url: string, headers: Record<string, string> = {}) {
  const controller = new AbortController()
  const timer = setTimeout(() => controller.abort(), TIME_LIMIT)
  try {
    const response = await fetch(url, { headers, signal: controller.signal })
    if (!response.ok) throw new Error(`The document didn't come: ${response.status}`)
    const bytes = new Uint8Array(await response.arrayBuffer())
    if (!String.fromCharCode(...bytes.subarray(0, 1024)).includes(SIGNATURE)) {
      throw new Error('What came is no PDF.')
    }
    return bytes
  } finally {
    clearTimeout(timer)
  }
}
