import { useFocusEffect } from '@react-navigation/native'

import { HeaderWithBack } from '#/design/HeaderWithBack'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Screen } from '#/design/Screen'
import { translate } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { hideFromTaskSwitcher } from '#/platform/taskSwitcher'

import { BuyerPayment } from './BuyerPayment'
import { FeePayment } from './FeePayment'

export function Payment({ route: { params } }: ScreenProps<'Payment'>) {
  useFocusEffect(hideFromTaskSwitcher)
  if (!params?.product) return <NothingToPay />
  return params.actionType === 'sell' ? <FeePayment params={params} /> : <BuyerPayment params={params} />
}

/** A link opens the screen without a product. */
const NothingToPay = () => (
  <Screen
    isFixed
    header={<HeaderWithBack title={translate('headingCheckout')} onBackPressHandler={() => goBack()} />}
  >
    <ListEmptyComponent
      message={translate('noBought')}
      buttonTitle={translate('Products')}
      onPress={() => {
        goBack()
        navigate('ProductsScreen')
      }}
    />
  </Screen>
)
