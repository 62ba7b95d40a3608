/*
 * Draws one line with an instalment amount and the region's currency, followed by the logos of the
 * lenders that offer it. The amount and the lender flags come from instalmentsOf, which is given
 * the product and the stored settings, while the currency comes from the region's configuration. A
 * product without instalments draws nothing.
 */
import { Image, StyleSheet, View } from 'react-native'

import { useRegionConfig } from '#/app/regionConfig'
import type { ProductCard } from '#/data/records'
import { useParam } from '#/data/store'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { FONTS, horizontalScale, normalizeFontSize, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

import { byLanguage } from './byLanguage'
import { instalmentsOf } from './instalments'

/** The price in four parts, with those who lend it. The short one fits half a screen. */
export function InstalmentHint({ item, isShort = false }: { item: ProductCard; isShort?: boolean }) {
  // Without region settings the currency is undefined, and the amount stands with nothing but a
  // space after it.
  const currency = useRegionConfig().regionSettings?.currency
  const instalments = instalmentsOf(item, useParam('settings'))
  // Both hooks have run by now, so their order is the same whether or not there are instalments.
  if (!instalments) return null

  // The short form keeps one of the two words: left to right the one after the amount, right to
  // left the one before it. The lender flags are tested separately, so both logos can show.
  return (
    <View style={styles.row}>
      <AppText numberOfLines={1} style={[styles.text, isShort && styles.shortText]}>
        {(!isShort || isRTL) && (
          <AppText testID="txtInstallementsFrom">{translate('installmentFrom')} </AppText>
        )}
        <AppText testID="txtTamaraInstallementValue" style={styles.amount}>
          {instalments.monthly}
        </AppText>
        <AppText testID="txtCurrency" style={styles.amount}>
          {' '}
          {currency}
        </AppText>
        {(!isShort || !isRTL) && <AppText testID="txtWith"> {translate('monthly')}</AppText>}
      </AppText>
      {instalments.byTamara && (
        <Image
          testID="iconTamara"
          source={byLanguage(Images.tamaraLogo, Images.tamaraLogoAR)}
          style={[styles.logo, isShort && styles.shortLogo]}
        />
      )}
      {instalments.byTabby && (
        <Image
          testID="iconTabby"
          source={Images.tabbyIcon2}
          style={[styles.logo, isShort && styles.shortLogo]}
        />
      )}
    </View>
  )
}

/**
 * The short styles come last in their arrays and replace only sizes: text goes from 10 to 9 and a
 * logo from 38 by 12 to 32 by 10.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(4), height: normalizeFontSize(20) },
  text: { ...FONTS.bold, flexShrink: 1, fontSize: normalizeFontSize(10), color: PALETTE.grey_400 },
  shortText: { fontSize: normalizeFontSize(9) },
  amount: { ...FONTS.semi_bold, color: PALETTE.BLACK },
  logo: { width: horizontalScale(38), height: horizontalScale(12), resizeMode: 'contain' },
  shortLogo: { width: horizontalScale(32), height: horizontalScale(10) },
})
