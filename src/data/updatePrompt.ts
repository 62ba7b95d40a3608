import { showAlert } from '#/platform/alert'
import { config } from '#/platform/config'
import { crash } from '#/platform/crash'
import { platformName } from '#/platform/device'
import { isRTL } from '#/platform/direction'
import { openURL } from '#/platform/linking'

const ENGLISH = {
  title: 'Update Available',
  android: 'This version of the app is outdated. Please update app from Google Play Store.',
  ios: 'This version of the app is outdated. Please update app from Apple App Store.',
  update: 'Update Now',
  cancel: 'Cancel',
}

const ARABIC: typeof ENGLISH = {
  title: 'تحديث متوفر',
  android: 'هذا الإصدار من التطبيق قديم. يرجى تحديث التطبيق من متجر تطبيقات جوجل',
  ios: ' هذا الإصدار من التطبيق قديم. يرجى تحديث التطبيق من متجر تطبيقات أبل',
  update: 'تحديث الآن',
  cancel: 'إلغاء',
}

const STORE = { android: config.PLAY_STORE_LINK, ios: config.APP_STORE_LINK }

let isAsking = false

/** The server no longer answers this version: the person is sent to the app's store. Many calls ask at once. */
export function askForUpdate() {
  if (isAsking) return
  isAsking = true
  const text = isRTL ? ARABIC : ENGLISH
  const close = () => (isAsking = false)
  showAlert(text.title, text[platformName], [
    { text: text.update, onPress: () => void openStore().finally(close) },
    { text: text.cancel, style: 'cancel', onPress: close },
  ])
}

async function openStore() {
  try {
    // Without asking first: phones deny all schemes that the app doesn't declare, those of their own stores too.
    await openURL(STORE[platformName])
  } catch (error) {
    crash.recordError(error)
  }
}
