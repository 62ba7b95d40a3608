import { Image, StyleSheet, View } from 'react-native'

import { useRegionConfig } from '#/app/config/regionConfig'
import { COMPANY } from '#/constants/company'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/** Under which number the marketplace is registered. The Emirates have no such registry. */
export function RegistryFooter() {
  const { countryCode } = useRegionConfig()
  return (
    <View style={styles.footer}>
      <Image testID="velmoIconFooter" source={Images.velmoIcon} style={styles.icon} />
      <AppText testID="lisenced" size={12} align="center">
        {translate('licensed')}
      </AppText>
      {countryCode !== 'ae' && (
        <AppText testID="maroofNo" size={12} align="center" color={COLORS.primaryBlue}>
          {`${translate('maroofNo')} ${COMPANY.registry}`}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  footer: {
    alignItems: 'center',
    gap: 2,
    marginHorizontal: horizontalScale(20),
    padding: verticalScale(14),
    borderRadius: 10,
    backgroundColor: PALETTE.GREY_100,
  },
  icon: { width: 38, height: 23, resizeMode: 'contain' },
})
