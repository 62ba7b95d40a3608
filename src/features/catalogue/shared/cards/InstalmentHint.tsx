import { StyleSheet, View } from 'react-native'

import { useRegionConfig } from '#/app/config/regionConfig'
import { useParam } from '#/data/store'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { FONTS, horizontalScale, normalizeFontSize, PALETTE } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

import { instalmentsOf } from './instalments'
import { useCardProduct } from './product'

/** The price in four parts, with those who lend it. The short one fits half a screen. */
export function InstalmentHint({ isShort = false }: { isShort?: boolean }) {
  const currency = useRegionConfig().regionSettings?.currency
  const instalments = instalmentsOf(useCardProduct(), useParam('settings'))
  if (!instalments) return null

  const text = [styles.text, isShort && styles.shortText]
  return (
    <View style={styles.row}>
      {(!isShort || isRTL) && (
        <AppText testID="txtInstallementsFrom" numberOfLines={1} style={[text, styles.label]}>
          {translate('installmentFrom')}
        </AppText>
      )}
      <AppText testID="txtTamaraInstallementValue" style={[text, styles.amount]}>
        {instalments.monthly}
      </AppText>
      <AppText testID="txtCurrency" style={[text, styles.amount]}>
        {currency}
      </AppText>
      {(!isShort || !isRTL) && (
        <AppText testID="txtWith" style={text}>
          {translate('monthly')}
        </AppText>
      )}
      {instalments.byTamara && (
        <AppImage
          contentFit="contain"
          testID="iconTamara"
          source={byLanguage(Images.tamaraLogo, Images.tamaraLogoAR)}
          style={[styles.logo, isShort && styles.shortLogo]}
        />
      )}
      {instalments.byTabby && (
        <AppImage
          contentFit="contain"
          testID="iconTabby"
          source={Images.tabbyIcon2}
          style={[styles.logo, isShort && styles.shortLogo]}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(3), height: normalizeFontSize(20) },
  text: { ...FONTS.bold, fontSize: normalizeFontSize(10), color: PALETTE.grey_400 },
  shortText: { fontSize: normalizeFontSize(9) },
  label: { flexShrink: 1 },
  amount: { ...FONTS.semi_bold, color: PALETTE.BLACK },
  logo: { width: horizontalScale(38), height: horizontalScale(12) },
  shortLogo: { width: horizontalScale(32), height: horizontalScale(10) },
})
