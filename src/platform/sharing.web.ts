/*
 * Shares through the browser's own sheet, or copies the text and shows it in an alert where there
 * is none.
 */
import { showAlert } from './alert'
import { copyText } from './clipboard'

export async function share({ title, text }: { title?: string; text: string }) {
  if (!navigator.share) {
    await copyText(text)
    showAlert(title ?? '', text)
    return true
  }
  try {
    await navigator.share({ title, text })
    return true
  } catch (error) {
    // The user closed the sheet, which counts as not shared and not as a failure.
    if (error instanceof DOMException && error.name === 'AbortError') return false
    throw error
  }
}
