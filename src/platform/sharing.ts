import { Platform, Share } from 'react-native'

/** Opens the system's share sheet. Resolves with whether the user shared; rejects when the sheet can't open. */
export async function share({ title, text }: { title?: string; text: string }) {
  // iOS shows a preview only for a link passed as `url`.
  const content =
    Platform.OS === 'ios' && text.startsWith('https://') ? { url: text } : { title, message: text }
  const { action } = await Share.share(content, { subject: title, dialogTitle: title })
  return action === Share.sharedAction
}
