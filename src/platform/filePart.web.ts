/*
 * Reads the bytes at once through the URI and wraps them with the given name and type.
 */
import type { LocalFile } from './filePart'

export async function filePart({ uri, mime, name }: LocalFile): Promise<Blob> {
  const response = await fetch(uri)
  return new File([await response.blob()], name, { type: mime })
}
