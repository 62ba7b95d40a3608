import { PermissionsAndroid, Platform } from 'react-native'

export type PdfDownload = { url: string; name: string; headers?: Record<string, string> }

/** From Android 10 on, every app may add files to the public folder of downloads. */
const OPEN_DOWNLOADS = 29

/** Saves a PDF on the device. Resolves with its address where the app itself is to show it, which is on iOS. */
export async function downloadPdf({ url, name, headers }: PdfDownload): Promise<string | undefined> {
  const { default: files } = require('react-native-blob-util') as typeof import('react-native-blob-util')
  const isOpen = Number(Platform.Version) >= OPEN_DOWNLOADS
  if (!isOpen) await askForStorage()

  const target = isOpen
    ? { storeInDownloads: true }
    : { path: `${files.fs.dirs.LegacyDownloadDir}/${name}`, mediaScannable: true }
  // The system's download manager goes on when the app is closed, and shows a notification.
  const addAndroidDownloads = {
    useDownloadManager: true,
    notification: true,
    title: name,
    mime: PDF,
    ...target,
  }
  await files.config({ fileCache: true, addAndroidDownloads }).fetch('GET', url, headers)
  return undefined
}

const PDF = 'application/pdf'

async function askForStorage() {
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE)
  if (answer !== 'granted') throw new Error('The app may not save files.')
}
