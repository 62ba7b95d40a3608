import { hasUnsentDraft } from '#/data/drafts'
import { store } from '#/data/store'
import { translate } from '#/i18n/translate'
import { navigationRef } from '#/navigation/navigate'
import { showAlert } from '#/platform/alert'

/** Restarts the app by `restart`, but asks first where it would forget an order or a listing that hasn't arrived yet. */
export function askToRestart(restart: () => unknown) {
  const isOrdering = navigationRef.getRootState()?.routes.some(({ name }) => name === 'OrderSummary')
  if (!isOrdering && !hasUnsentDraft(store.getState().params)) return restart()
  showAlert(translate('restartTitle'), translate('restartForgets'), [
    { text: translate('stay'), style: 'cancel' },
    { text: translate('restart'), onPress: restart },
  ])
}
