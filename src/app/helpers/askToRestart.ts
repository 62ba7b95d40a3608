import { hasUnsentDraft } from '#/data/drafts'
import { store } from '#/data/store'
import { translate } from '#/i18n/translate'
import { navigationRef } from '#/navigation/navigate'
import { showAlert } from '#/platform/alert'

/**
 * Restarts the app by `restart`, but asks first where it would forget an order or a listing that hasn't arrived yet. The
 * question names what the user has pressed.
 */
export function askToRestart(
  restart: () => unknown,
  title = translate('restartTitle'),
  button = translate('restart'),
) {
  const isOrdering = navigationRef.getRootState()?.routes.some(({ name }) => name === 'OrderSummary')
  if (!isOrdering && !hasUnsentDraft(store.getState().params)) return restart()
  showAlert(title, translate('restartForgets'), [
    { text: translate('stay'), style: 'cancel' },
    { text: button, onPress: restart },
  ])
}
