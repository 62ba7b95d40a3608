import { hasUnsentDraft } from '#/data/drafts'
import { store } from '#/data/store'
import { translate } from '#/i18n/translate'
import { isAtWork } from '#/navigation/navigate'
import { showAlert } from '#/platform/alert'

/** A restart forgets what isn't sent. Where there is anything, the user is asked whether to go on with `action`. */
export async function mayRestart(action: string) {
  if (!isAtWork() && !hasUnsentDraft(store.getState().params)) return true
  return new Promise<boolean>((resolve) => {
    showAlert(translate('restartTitle'), translate('restartForgets'), [
      { text: translate('stay'), style: 'cancel', onPress: () => resolve(false) },
      { text: action, onPress: () => resolve(true) },
    ])
  })
}
