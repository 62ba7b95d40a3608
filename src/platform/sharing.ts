import { Platform, Share } from 'react-native'

/** Opens the system's share sheet. Answers whether the user shared; rejects when the sheet can't open. */
export async function share({ title, text }: { title?: string; text: string }) {
  // An iPhone previews a link only when it comes as one.
  const content =
    Platform.OS === 'ios' && text.startsWith('https://') ? { url: text } : { title, message: text }
  const { action } = await Share.share(content, { subject: title, dialogTitle: title })
  return action === Share.sharedAction
}
