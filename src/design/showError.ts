import { translate } from '#/i18n/translate'

import { openToast } from './toast'

/** Shows the server's reason in a toast, or that the server couldn't be reached. */
export const showError = (reason?: string) => openToast(reason || translate('noAnswer'), 'e')
