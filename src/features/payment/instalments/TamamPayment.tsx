import { useRef } from 'react'
import { Image, StyleSheet } from 'react-native'

import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'
import type { WebPageHandle } from '#/platform/WebPage'

import { CheckoutPage } from './CheckoutPage'
import { isOnWebDomain } from './returns'
import { useLenderPage } from './useLenderPage'

/** The buyer pays a purchase on Tamam's pages, which have no word for giving up: the close button leaves them. */
export function TamamPayment({ route: { params } }: ScreenProps<'TamamPayment'>) {
  const { finish, leave } = useLenderPage(params.paymentId)
  const page = useRef<WebPageHandle>(null)

  function followAddress(address: string) {
    if (!isOnWebDomain(address)) return
    page.current?.stopLoading()
    void finish()
  }

  return (
    <CheckoutPage
      testID="screenTamam"
      title="Tamam"
      productId={params.productId}
      header={
        <HeaderWithBack
          onBackPressHandler={() => page.current?.goBack()}
          commandLabel={translate('close')}
          onCommandPressHandler={() => void leave()}
          CommandButtonComponent={CloseIcon}
        />
      }
      uri={params.paymentUrl}
      onAddress={followAddress}
      page={page}
    />
  )
}

const CloseIcon = () => <Image source={Images.close} style={styles.close} />

const styles = StyleSheet.create({ close: { width: 14, height: 14 } })
