import { translate } from '#/i18n/translate'

import { openToast } from './toast'

/** Shows why a request failed: the server's reason, or without one that no answer came. */
export const showError = (reason?: string) => openToast(reason || translate('noAnswer'), 'e')
