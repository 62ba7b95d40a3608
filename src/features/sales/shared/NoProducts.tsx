import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

type Props = { noAnswer?: boolean; onRetry: () => void }

/** Stands in place of an empty list of listings or sales, and invites to sell. */
export const NoProducts = ({ noAnswer = false, onRetry }: Props) => (
  <ListEmptyComponent
    noAnswer={noAnswer}
    title={noAnswer ? undefined : translate('noProducts')}
    message={translate('soldDevicesList')}
    buttonTitle={translate('SellNow')}
    onPress={noAnswer ? onRetry : () => navigate('SellNow')}
  />
)
