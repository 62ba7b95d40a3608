import { File } from 'expo-file-system'

export type LocalFile = { uri: string; mime: string; name: string }

/** A file of the device as a part of a form. It is read when the form is sent. */
export async function filePart({ uri, mime, name }: LocalFile): Promise<Blob> {
  // The toolkit's `fetch` sends anything that has these three as a file, and no { uri }.
  const part = { name, type: mime, bytes: () => new File(uri).bytes() }
  return part as unknown as Blob
}
