import { useRoute } from '@react-navigation/native'
import { ScrollView, StyleSheet } from 'react-native'

import { useShowCountrySwitcherPopUp } from '#/app/components/countrySwitcher'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, normalizeFontSize, verticalScale } from '#/design/tokens'
import { useMultipleTapsHandler } from '#/design/useMultipleTapsHandler'
import { LanguageSwitcher } from '#/i18n/LanguageSwitcher'
import { translate } from '#/i18n/translate'
import { goBack, navigate, navigationRef } from '#/navigation/navigate'
import type { AppParams, RouteName } from '#/navigation/params'

/** "MyFavoritesScreen" as "My Favorites". */
const titleOf = (name: string) => name.replace(/Screen$/, '').replace(/([a-z])(?=[A-Z])/g, '$1 ')

/** Stands in for a screen that isn't built yet. */
export function Placeholder() {
  return <HeaderWithBack title={titleOf(useRoute().name)} onBackPressHandler={() => goBack()} />
}

export function MoreMenuPlaceholder() {
  const { renderPopUp, onShowPopUp } = useShowCountrySwitcherPopUp()
  const { onTap } = useMultipleTapsHandler({ numberOfTaps: 3, tapHandler: onShowPopUp })
  return (
    <ScrollView contentContainerStyle={styles.menu}>
      <LanguageSwitcher />
      {navigationRef.getRootState()?.routeNames.map((name) => (
        <PressNativeTouchable
          key={name}
          onPress={() => navigate(name as RouteName, {} as AppParams[RouteName])}
          style={styles.row}
        >
          <AppText>{titleOf(name)}</AppText>
        </PressNativeTouchable>
      ))}
      <PressNativeTouchable testID="sectionMinistry" onPress={onTap} style={styles.footer}>
        <AppText style={styles.licence}>{translate('licensed')}</AppText>
      </PressNativeTouchable>
      {renderPopUp()}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  menu: { paddingVertical: verticalScale(16), paddingBottom: verticalScale(40) },
  row: {
    minHeight: verticalScale(48),
    justifyContent: 'center',
    paddingHorizontal: horizontalScale(24),
    borderBottomWidth: 1,
    borderColor: COLORS.border,
  },
  footer: { padding: verticalScale(24) },
  licence: { fontSize: normalizeFontSize(12), textAlign: 'center' },
})
