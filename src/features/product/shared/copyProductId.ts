/*
 * Copies an id and then confirms it; if copyText rejects, no message appears.
 */
import { showSnackbar } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { copyText } from '#/platform/clipboard'

export async function copyProductId(id: string) {
  await copyText(id)
  showSnackbar('success', translate('copiedToClipboard'))
}
