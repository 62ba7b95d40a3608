import { type ReactNode, type Ref, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import type { Id } from '#/data/records'
import { Animation } from '#/design/Animation'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale } from '#/design/tokens'
import { goBack } from '#/navigation/navigate'
import { WebPage, type WebPageHandle } from '#/platform/WebPage'

import { PaymentCheck } from '../screen/PaymentCheck'
import { useIsChecking } from '../shared/settle'

type Props = {
  testID: string
  uri: string
  /** What is paid for; none where the page only informs. */
  productId?: Id
  /** The provider's name. */
  title: string
  header?: ReactNode
  onMessage?: (message: string) => void
  onAddress?: (address: string) => void
  page?: Ref<WebPageHandle>
}

/** A provider's page, which fills the screen. */
export function CheckoutPage({ testID, uri, productId = '', title, header, page, ...signals }: Props) {
  const [isLoading, setLoading] = useState(true)
  const [isBroken, setBroken] = useState(false)
  const isChecking = useIsChecking(productId)

  function load(isThere: boolean) {
    setLoading(!isThere)
    setBroken(false)
  }

  return (
    <Screen
      testID={testID}
      isFixed
      // The providers' pages have a way back of their own. Without the page there has to be another.
      header={header ?? (isBroken && <HeaderWithBack title={title} onBackPressHandler={() => goBack()} />)}
    >
      {/* A provider may send the buyer on to an address that has no page. */}
      {isBroken && !isChecking ? (
        <ListEmptyComponent noAnswer onPress={() => load(false)} />
      ) : (
        <WebPage
          ref={page}
          testID="pageProvider"
          uri={uri}
          title={title}
          onLoad={() => load(true)}
          onError={() => setBroken(true)}
          {...signals}
        />
      )}
      {!isBroken && isLoading && (
        <View testID="loaderProvider" style={styles.loader}>
          <Animation source={Images.velmoLogo} autoPlay loop style={styles.logo} />
        </View>
      )}
      <PaymentCheck subject={productId} />
    </Screen>
  )
}

const SIZE = horizontalScale(48)

const styles = StyleSheet.create({
  loader: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.white,
  },
  logo: { width: SIZE, height: SIZE },
})
