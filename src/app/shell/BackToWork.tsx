import { useNavigationState, useRoute } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'

import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, normalizeFontSize, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { backToWork } from '#/navigation/navigate'
import { isUnderWay } from '#/navigation/underWay'

/** Puts a way back above the tabs while something under way lies below them: an iPhone has no back button. */
export function BackToWork({ children }: { children: ReactNode }) {
  const { key } = useRoute()
  const isAbove = useNavigationState(({ routes }) =>
    routes
      .slice(
        0,
        routes.findIndex((route) => route.key === key),
      )
      .some(isUnderWay),
  )
  const insets = useSafeAreaInsets()
  return (
    <>
      {isAbove && (
        <View style={[styles.bar, { paddingTop: insets.top }]}>
          <PressNativeTouchable testID="btnBackToWork" onPress={backToWork} style={styles.button}>
            <AppIcon name={ICONS.arrowLeft} size={normalizeFontSize(14)} color={COLORS.primaryBlue} />
            <AppText size={13} weight="medium" color={COLORS.primaryBlue}>
              {translate('backToWork')}
            </AppText>
          </PressNativeTouchable>
        </View>
      )}
      <SafeAreaInsetsContext value={isAbove ? { ...insets, top: 0 } : insets}>
        {children}
      </SafeAreaInsetsContext>
    </>
  )
}

const styles = StyleSheet.create({
  bar: { backgroundColor: PALETTE.GREY_100 },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    paddingHorizontal: horizontalScale(16),
  },
})
