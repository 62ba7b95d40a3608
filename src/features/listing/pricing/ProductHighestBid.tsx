/*
 * Draws a fixed explanation of bidding: a crossed-out line, a title, a row of pictures joined by
 * lines, and the captions below. It takes no props and holds no state. Both rows are mapped from
 * the constant lists, so their order there is the order on screen.
 */
import { Image, ImageBackground, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

/**
 * Each name is a key of Images as well as the React key, so it must be unique. The bidLine prefix
 * picks the flatter line style, and any other name gets the square one.
 */
const STEPS = ['bidStartingPrice', 'bidLine1', 'bidReceiveOffers', 'bidLine2', 'bidAccept'] as const
/**
 * One caption for each picture that is not a line, in the same order. They share the width in
 * equal thirds.
 */
const CAPTIONS = ['startingPrice', 'receiveOffers', 'acceptBid'] as const

/** How bidding works, in three steps. */
export const ProductHighestBid = () => (
  <View style={styles.content}>
    <AppText testID="txtSellPrice" color={COLORS.grayText2} style={styles.crossed}>
      {translate('bidding.sellPrice')}
    </AppText>
    <AppText testID="txtChooseHighestBidTitle" size={18} weight="bold" color={PALETTE.BRAND_COLOR}>
      {translate('bidding.highestBid')}
    </AppText>
    <ImageBackground source={Images.bidEllipse} resizeMode="contain" style={styles.steps}>
      {STEPS.map((step) => (
        <Image
          key={step}
          testID="iconBidSteps"
          source={Images[step]}
          style={step.startsWith('bidLine') ? styles.line : styles.step}
        />
      ))}
    </ImageBackground>
    <View style={styles.captions}>
      {CAPTIONS.map((caption) => (
        <AppText key={caption} testID={`txt${caption}`} size={12} align="center" style={styles.caption}>
          {translate(`bidding.${caption}`)}
        </AppText>
      ))}
    </View>
  </View>
)

/**
 * React Native reverses a row in right-to-left layouts but does not mirror the images in it, hence
 * the flip of the lines. The direction is read once, when the module loads.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: verticalScale(8) },
  crossed: { textDecorationLine: 'line-through' },
  steps: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingVertical: verticalScale(12),
  },
  step: { width: horizontalScale(48), height: horizontalScale(48), resizeMode: 'contain' },
  line: {
    width: horizontalScale(48),
    height: horizontalScale(20),
    resizeMode: 'contain',
    transform: [{ scaleX: isRTL ? -1 : 1 }],
  },
  captions: { width: '100%', flexDirection: 'row' },
  caption: { flex: 1, paddingHorizontal: horizontalScale(4) },
})
