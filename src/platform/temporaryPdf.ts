import { File, Paths } from 'expo-file-system'

/** Keeps a document among the temporary files until `remove` is called. */
export function temporaryPdf(bytes: Uint8Array<ArrayBuffer>) {
  const file = new File(Paths.cache, 'document.pdf')
  file.write(bytes)
  return { uri: file.uri, remove: () => file.delete() }
}
