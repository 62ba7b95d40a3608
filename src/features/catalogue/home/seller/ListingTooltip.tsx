/*
 * Dims the screen and draws a text bubble with a small arrow above it, both pushed down by `top`.
 * It keeps no state: the close button and the overlay's back action both call `onClose`, and the
 * tooltip stays up until the caller passes `isVisible` as false.
 */
import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Overlay } from '#/design/Overlay'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { APP_COLORS, horizontalScale, normalizeFontSize, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/**
 * `top` becomes the overlay's top padding. The arrow adds its own margin and its height of 8, so
 * the bubble starts a little lower than `top`.
 */
type Props = { isVisible: boolean; top: number; onClose: () => void }

/** A tooltip for the card above. Only its close button and the back button dismiss it. */
export const ListingTooltip = ({ isVisible, top, onClose }: Props) => (
  <Overlay
    isVisible={isVisible}
    duration={250}
    backdrop="rgba(0, 0, 0, 0.5)"
    onBack={onClose}
    style={[styles.place, { paddingTop: top }]}
  >
    <View style={styles.arrow} />
    <View testID="tooltipActiveListing" style={styles.box}>
      <View style={styles.head}>
        <AppText accessibilityRole="header" size={16} weight="bold" color={APP_COLORS.white}>
          {translate('onBoardingHome.activeListing')}
        </AppText>
        <PressNativeTouchable
          testID="btnCloseTooltip"
          accessibilityLabel={translate('close')}
          hitSlop={14}
          onPress={onClose}
        >
          <Image source={Images.whiteClose} style={styles.close} />
        </PressNativeTouchable>
      </View>
      <AppText size={12} color={APP_COLORS.white} style={styles.text}>
        {translate('onBoardingHome.descTooltip')}
      </AppText>
    </View>
  </Overlay>
)

/**
 * The arrow is a view without width or height, so only its borders show. With transparent sides,
 * the bottom border is left as a triangle 16 wide and 8 high that points up. Its colour has to
 * match that of `box`, or the two no longer look like one shape.
 */
const styles = StyleSheet.create({
  place: { justifyContent: 'flex-start', paddingHorizontal: horizontalScale(18) },
  arrow: {
    width: 0,
    height: 0,
    marginTop: verticalScale(4),
    marginStart: horizontalScale(20),
    borderStartWidth: 8,
    borderEndWidth: 8,
    borderBottomWidth: 8,
    borderStartColor: 'transparent',
    borderEndColor: 'transparent',
    borderBottomColor: APP_COLORS.darkHeavyBlue,
  },
  box: {
    paddingHorizontal: horizontalScale(18),
    paddingVertical: verticalScale(15),
    borderRadius: 15,
    backgroundColor: APP_COLORS.darkHeavyBlue,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: { width: 16, height: 16 },
  text: { marginTop: verticalScale(8), lineHeight: normalizeFontSize(20) },
})
