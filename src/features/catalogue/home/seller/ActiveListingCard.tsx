import { useEffect, useRef } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import Animated, { css } from 'react-native-reanimated'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { isRTL } from '#/platform/direction'
import { trackEvent } from '#/platform/engagement'

import { ListingTooltip } from './ListingTooltip'
import type { useActiveListings } from './useActiveListings'

const HEIGHT = verticalScale(72)
const GAP = verticalScale(16)

type Props = ReturnType<typeof useActiveListings> & {
  /** The height of the header that overlays the page. */
  headerHeight: number
}

/** Opens the seller's listings, with a tooltip on the first visit. */
export function ActiveListingCard({ count, headerHeight, cardTop, ...tip }: Props) {
  const place = useRef<View>(null)
  const { isCardSought, setCardTop } = tip

  // The page may be scrolled. The tooltip then waits until the card is back below the header, and rests there.
  useEffect(() => {
    if (!isCardSought) return
    let last = -1
    const timer = setInterval(() => {
      // Not `measureInWindow`, which may leave out Android's status bar.
      place.current?.measure((_x, _y, _width, _height, _pageX, y) => {
        if (y === last && y >= headerHeight) setCardTop(y)
        last = y
      })
    }, 200)
    return () => clearInterval(timer)
  }, [isCardSought, headerHeight, setCardTop])

  function open() {
    trackEvent('Click on Active Sales Banner', {})
    navigate('MySalesScreen')
  }

  return (
    <View ref={place}>
      <Animated.View style={motion.unfold}>
        <PressNativeTouchable testID="bannerActiveListing" onPress={open} style={styles.card}>
          <Image source={Images.boxAdd} style={styles.box} />
          <View style={styles.words}>
            <View style={styles.titleRow}>
              <AppText numberOfLines={1} weight="semi_bold" color={PALETTE.DARK_BRAND} style={styles.title}>
                {translate('onBoardingHome.title')}
              </AppText>
              <View style={styles.badge}>
                <AppText
                  maxFontSizeMultiplier={1}
                  size={12}
                  weight="medium"
                  color={PALETTE.WHITE}
                  style={styles.count}
                >
                  {count}
                </AppText>
              </View>
            </View>
            <AppText numberOfLines={1} size={12} color={PALETTE.BRAND_COLOR} style={styles.text}>
              {translate('onBoardingHome.followYourListingsUpdatesFirsthand')}
            </AppText>
          </View>
          <Image source={Images.newArrow} style={styles.arrow} />
        </PressNativeTouchable>
      </Animated.View>
      <ListingTooltip isVisible={tip.isTipShown} top={(cardTop ?? 0) + HEIGHT} onClose={tip.markTipRead} />
    </View>
  )
}

/** The count arrives after the page, so the card's height is animated. */
const motion = css.create({
  unfold: {
    animationName: { from: { marginTop: -HEIGHT - GAP, opacity: 0 }, to: { marginTop: 0, opacity: 1 } },
    animationDuration: '250ms',
    animationTimingFunction: 'ease-out',
  },
})

const styles = StyleSheet.create({
  card: {
    minHeight: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    marginHorizontal: horizontalScale(16),
    marginBottom: GAP,
    paddingHorizontal: horizontalScale(16),
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: PALETTE.BRAND_LIGHTER,
  },
  box: { width: horizontalScale(28), height: horizontalScale(28) },
  words: { flex: 1 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  title: { flexShrink: 1, lineHeight: normalizeFontSize(22) },
  badge: {
    minWidth: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 11,
    backgroundColor: PALETTE.DARK_BRAND,
  },
  count: { lineHeight: 18 },
  text: { lineHeight: normalizeFontSize(20) },
  arrow: {
    width: horizontalScale(19),
    height: horizontalScale(17),
    resizeMode: 'contain',
    transform: [{ scaleX: isRTL ? -1 : 1 }],
  },
})
