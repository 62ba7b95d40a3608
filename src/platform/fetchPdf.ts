import { inTime } from './inTime'

/** The start of every PDF, behind which some programs hide a few bytes of their own. */
const SIGNATURE = '%PDF-'

/** Fetches a PDF. Rejects for anything else, such as an error page that came with status 200, and without an answer. */
export const fetchPdf = (url: string, headers: Record<string, string> = {}) =>
  // On phones, the body of a response whose transfer breaks off neither resolves nor rejects.
  inTime(async (signal) => {
    const response = await fetch(url, { headers, signal })
    if (!response.ok) throw new Error(`The document didn't come: ${response.status}`)
    const bytes = new Uint8Array(await response.arrayBuffer())
    if (!String.fromCharCode(...bytes.subarray(0, 1024)).includes(SIGNATURE)) {
      throw new Error('What came is no PDF.')
    }
    return bytes
  })
