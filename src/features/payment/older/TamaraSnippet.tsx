import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { PressedIcon, ICONS } from '#/design/AppIcon'
import { COLORS } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'

import { CheckoutPage } from '../instalments/CheckoutPage'

/** What Tamara tells about its instalments. */
export function TamaraSnippet({ route: { params } }: ScreenProps<'TamaraSnippet'>) {
  const { top } = useSafeAreaInsets()
  return (
    <View style={styles.screen}>
      <CheckoutPage testID="screenTamaraSnippet" title="Tamara" uri={params?.url ?? 'about:blank'} />
      <PressedIcon
        name={ICONS.close}
        size={12}
        color={COLORS.white}
        accessibilityLabel={translate('close')}
        onPress={() => goBack()}
        containerStyle={[styles.close, { top: top || 12 }]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  close: {
    position: 'absolute',
    end: 12,
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: COLORS.black,
  },
})
