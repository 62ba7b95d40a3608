import { File, Paths } from 'expo-file-system'

/** Each document that is open has a file of its own, in the place of one that an earlier start has left. */
let count = 0

/** Keeps a document among the temporary files until `remove` is called. */
export function temporaryPdf(bytes: Uint8Array<ArrayBuffer>) {
  const file = new File(Paths.cache, `document-${++count}.pdf`)
  file.write(bytes)
  return {
    uri: file.uri,
    remove() {
      // The system may have cleared the temporary files.
      if (file.exists) file.delete()
    },
  }
}
