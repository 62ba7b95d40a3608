/*
 * Draws a fixed banner with a shield beside a heading and a line of text, both translated. It
 * takes no props and checks nothing, so whoever renders it decides whether the claim holds, as
 * VelmoConditionTab does.
 */
import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/** Says that the marketplace verified the seller's answers. */
export const VelmoVerifyBanner = () => (
  <View testID="bannerVerified" style={styles.banner}>
    <Image source={Images.bannerVerified} style={styles.shield} />
    <View style={styles.words}>
      <AppText weight="semi_bold" color={PALETTE.WHITE}>
        {translate('verifiedBanner.verifiedAnswer')}
      </AppText>
      <AppText size={12} color={PALETTE.WHITE} style={styles.text}>
        {translate('verifiedBanner.checkResponse')}
      </AppText>
    </View>
  </View>
)

/**
 * With flex 1 the words take the width left beside the shield, so a long translation wraps instead
 * of overflowing.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(16),
    padding: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.BRAND_COLOR,
  },
  shield: { width: 41, height: 50 },
  words: { flex: 1, gap: verticalScale(3) },
  text: { lineHeight: normalizeFontSize(18) },
})
