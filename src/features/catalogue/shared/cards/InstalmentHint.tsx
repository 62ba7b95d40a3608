/*
 * Draws one line with the monthly amount, the currency and the logos of the lenders that apply.
 * `instalmentsOf` decides on the amount and the lenders from the product and the settings, and the
 * line disappears when it finds nothing or the region has no instalments. The short form uses
 * smaller text and logos and drops one of the two words around the amount.
 */
import { StyleSheet, View } from 'react-native'

import { useHasInstalments } from '#/app/config/regionConfig'
import { useCurrency } from '#/app/helpers/money'
import type { ProductCard } from '#/data/records'
import { useParam } from '#/data/store'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, normalizeFontSize, PALETTE } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

import { instalmentsOf } from './instalments'

/** The monthly price in four instalments, with the lenders' logos. `isShort` fits two columns. */
export function InstalmentHint({ item, isShort = false }: { item: ProductCard; isShort?: boolean }) {
  // All hooks run before the early return below, since React needs them in the same order on each
  // render.
  const currency = useCurrency()
  const hasInstalments = useHasInstalments()
  const instalments = instalmentsOf(item, useParam('settings'))
  if (!hasInstalments || !instalments) return null

  // `as const` keeps the weights as literal types instead of plain strings. `amount` copies the
  // label and changes weight and colour, so the short size of 9 instead of 10 reaches both.
  const label = { size: isShort ? 9 : 10, weight: 'bold', color: PALETTE.grey_400 } as const
  const amount = { ...label, weight: 'semi_bold', color: PALETTE.BLACK } as const
  // The long form has a word on each side of the amount. The short form keeps only the leading one
  // in right-to-left layouts and only the trailing one in the others.
  return (
    <View style={styles.row}>
      {(!isShort || isRTL) && (
        <AppText testID="txtInstallementsFrom" numberOfLines={1} {...label} style={styles.label}>
          {translate('installmentFrom')}
        </AppText>
      )}
      <AppText testID="txtTamaraInstallementValue" {...amount}>
        {instalments.monthly}
      </AppText>
      <AppText testID="txtCurrency" {...amount}>
        {currency}
      </AppText>
      {(!isShort || !isRTL) && (
        <AppText testID="txtWith" {...label}>
          {translate('monthly')}
        </AppText>
      )}
      {instalments.byTamara && (
        <AppImage
          contentFit="contain"
          testID="iconTamara"
          accessibilityLabel={byLanguage('Tamara', 'تمارا')}
          source={byLanguage(Images.tamaraLogo, Images.tamaraLogoAR)}
          style={[styles.logo, isShort && styles.shortLogo]}
        />
      )}
      {instalments.byTabby && (
        <AppImage
          contentFit="contain"
          testID="iconTabby"
          accessibilityLabel={byLanguage('Tabby', 'تابي')}
          source={Images.tabbyIcon2}
          style={[styles.logo, isShort && styles.shortLogo]}
        />
      )}
    </View>
  )
}

/**
 * Only the leading label may shrink, so a narrow card shortens that word before the amount. The
 * fixed height keeps the line equally high with and without logos.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(3), height: normalizeFontSize(20) },
  label: { flexShrink: 1 },
  logo: { width: horizontalScale(38), height: horizontalScale(12) },
  shortLogo: { width: horizontalScale(32), height: horizontalScale(10) },
})
