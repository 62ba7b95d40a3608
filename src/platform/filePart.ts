import { File } from 'expo-file-system'

export type LocalFile = { uri: string; mime: string; name: string }

/** A file of the device as a part of a form. Its bytes are read when the form is sent. */
export async function filePart({ uri, mime, name }: LocalFile): Promise<Blob> {
  // Expo's `fetch` sends any object with these three as a file, but not React Native's { uri }.
  const part = { name, type: mime, bytes: () => new File(uri).bytes() }
  return part as unknown as Blob
}
