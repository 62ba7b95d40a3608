/**
 * Gives the bytes a blob URL, which keeps them in memory until `remove` revokes it.
 */
export function temporaryPdf(bytes: Uint8Array<ArrayBuffer>) {
  const uri = URL.createObjectURL(new Blob([bytes], { type: 'application/pdf' }))
  return { uri, remove: () => URL.revokeObjectURL(uri) }
}
