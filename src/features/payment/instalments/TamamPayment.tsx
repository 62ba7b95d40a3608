import { useRef } from 'react'
import { Image, StyleSheet } from 'react-native'

import { PAYMENT_STATUS, PAYMENT_TYPE } from '#/constants/tables'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { translate } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { config } from '#/platform/config'
import type { WebPageHandle } from '#/platform/WebPage'

import { CheckoutPage } from './CheckoutPage'
import { acknowledge } from './orders'
import { resultOfPayment } from './returns'
import { useFirstSignal } from './useFirstSignal'

type Params = ScreenProps<'TamamPayment'>['route']['params']

/** The buyer pays a purchase on Tamam's pages, which have no word for giving up: the close button leaves them. */
export function TamamPayment({ route: { params } }: ScreenProps<'TamamPayment'>) {
  const { end, isAsking } = useFirstSignal()
  const page = useRef<WebPageHandle>(null)

  function followAddress(address: string) {
    if (!address.includes(config.WEB_DOMAIN)) return
    page.current?.stopLoading()
    end(() => handleSuccess(params))
  }

  return (
    <CheckoutPage
      testID="screenTamam"
      title="Tamam"
      header={
        <HeaderWithBack
          onBackPressHandler={() => page.current?.goBack()}
          commandLabel={translate('close')}
          onCommandPressHandler={() => goBack()}
          CommandButtonComponent={CloseIcon}
        />
      }
      uri={params.paymentUrl}
      isAsking={isAsking}
      onAddress={followAddress}
      page={page}
    />
  )
}

const CloseIcon = () => <Image source={Images.close} style={styles.close} />

async function handleSuccess({ paymentId, orderId, productId }: Params) {
  const paymentStatus = await acknowledge({ paymentProvider: 'tamam', paymentId })
  const status = resultOfPayment(paymentStatus, ['Completed'])
  // The result page goes back past the provider's page for Tamara's failures alone.
  const paymentType = status === PAYMENT_STATUS.FAILED ? PAYMENT_TYPE.TAMARA_PAY : PAYMENT_TYPE.TAMAM_PAY
  navigate('OrderStatusScreen', { status, orderId, productId, paymentType })
}

const styles = StyleSheet.create({ close: { width: 14, height: 14 } })
