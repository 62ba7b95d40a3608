import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'

import { ICONS, PressedIcon } from '#/design/AppIcon'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Screen } from '#/design/Screen'
import { COLORS } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'

type Props = {
  /** The invoice is loaded or saved. That may take long without a network, so the way back stays open. */
  isLoading: boolean
  onDownload: () => unknown
  children?: ReactNode
}

/** The screen around an invoice. */
export const InvoicePage = ({ isLoading, onDownload, children }: Props) => (
  <Screen
    isFixed
    testID="screenInvoice"
    header={<HeaderWithBack title={translate('invoice')} onBackPressHandler={() => goBack()} />}
  >
    <PressedIcon
      testID="btnDownloadInvoice"
      name={ICONS.download}
      size={30}
      color={COLORS.primaryBlue}
      accessibilityLabel={translate('orderDetailsScreen.printInvoice')}
      disabled={isLoading}
      onPress={onDownload}
      containerStyle={styles.download}
    />
    <View style={styles.document}>{children}</View>
    {isLoading && <ActivityIndicator size="large" color={COLORS.primaryBlue} style={styles.spinner} />}
  </Screen>
)

const styles = StyleSheet.create({
  download: { alignSelf: 'flex-end', marginVertical: 5, marginHorizontal: 8 },
  document: { flex: 1 },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
