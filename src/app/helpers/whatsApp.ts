import { translate } from '#/i18n/translate'
import { showAlert } from '#/platform/alert'
import { config } from '#/platform/config'
import { crash } from '#/platform/crash'
import { platformName } from '#/platform/device'
import { openURL } from '#/platform/linking'

/** Opens the chat with the marketplace, about a product when its link is given. */
export async function sendWhatsApp(productLink?: string) {
  // The chat's address already has a query.
  const message = productLink ? `&text=${encodeURIComponent(`${productLink} مهتم لشراء المنتج`)}` : ''
  try {
    await openURL(`${config.VELMO_WHATSAPP ?? ''}${message}`)
  } catch (error) {
    crash.recordError(error)
    showAlert(translate('alert'), translate('installWhatsApp'), [
      { text: translate('cancel') },
      { text: translate('ok'), onPress: openAppStore },
    ])
  }
}

async function openAppStore() {
  const store = platformName === 'ios' ? config.WHATS_APPSTORE_URL : config.WHATS_GOOGLEPLAY_URL
  try {
    await openURL(store ?? '')
  } catch (error) {
    crash.recordError(error)
    showAlert('Cannot open App Store on this device')
  }
}
