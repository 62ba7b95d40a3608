/*
 * Fills the place of an empty list with an invitation to sell or, when noAnswer is set, with a
 * retry: the title is then dropped and the button calls onRetry instead of opening SellNow.
 */
import type { ComponentProps } from 'react'

import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

const TEST_IDS = { image: 'emptyListImg', title: 'noProductsTxt', message: 'soldTxt', button: 'sellNow' }

type Props = {
  /**
   * Left out, it counts as false, so the caller gets the invitation and onRetry isn't used.
   */
  noAnswer?: boolean
  onRetry: () => void
  style?: ComponentProps<typeof ListEmptyComponent>['style']
}

/** Stands in place of an empty list of listings or sales, and invites to sell. */
export const NoProducts = ({ noAnswer = false, onRetry, style }: Props) => (
  <ListEmptyComponent
    noAnswer={noAnswer}
    title={noAnswer ? undefined : translate('noProducts')}
    message={translate('soldDevicesList')}
    buttonTitle={translate('SellNow')}
    testIDs={TEST_IDS}
    style={style}
    onPress={noAnswer ? onRetry : () => navigate('SellNow')}
  />
)
