/*
 * Shows a fixed bar with the logo and the translated app name side by side, without props or
 * state.
 */
import { Image, StyleSheet, View } from 'react-native'

import { translate } from '#/i18n/translate'

import { AppText } from './AppText'
import { Images } from './images'
import { APP_COLORS, calcHeight } from './tokens'

/** A bar with the app's logo and name. */
export function MainHeader() {
  return (
    <View style={styles.header}>
      <Image source={Images.logo} style={styles.logo} />
      <AppText accessibilityRole="header" size={20} weight="bold" color={APP_COLORS.white}>
        {translate('appName')}
      </AppText>
    </View>
  )
}

/**
 * The height includes no safe area inset, so the surroundings must keep the bar clear of the
 * status bar. The logo's bottom margin of 5 lifts it 2.5 above the centre line.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    width: '100%',
    height: calcHeight(50),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: APP_COLORS.primary,
  },
  logo: { width: 60, height: 30, marginBottom: 5, resizeMode: 'contain' },
})
