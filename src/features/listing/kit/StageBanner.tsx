import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'
import { windowSize } from '#/platform/window'

const STAGES = [
  { flag: 'bannerType', label: 'bannerDevice', testID: 'txtBannerDevice' },
  { flag: 'bannerStatus', label: 'bannerStatus', testID: 'txtBannerStatus' },
  { flag: 'bannerPhotos', label: 'bannerImage', testID: 'txtBannerPhotos' },
  { flag: 'bannerPrice', label: 'bannerPrice', testID: 'txtBannerPrice' },
  { flag: 'bannerConfirmation', label: 'bannerConfirmation', testID: 'txtBannerConfirmation' },
] as const

type Stages = Partial<Record<(typeof STAGES)[number]['flag'], boolean>>

/** The stages up to and including the one with this number. */
export const stagesUpTo = (last: number): Stages =>
  Object.fromEntries(STAGES.slice(0, last).map(({ flag }) => [flag, true]))

type Props = { bannerItem?: Stages; bgColor?: string }

/** The five stages of a listing, with those reached in blue. */
export const SellerDirectoryBanner = ({ bannerItem = {}, bgColor = COLORS.aliceBlue }: Props) => (
  <View style={[styles.banner, { backgroundColor: bgColor }]}>
    {STAGES.map(({ flag, label, testID }, index) => {
      const isReached = Boolean(bannerItem[flag])
      return (
        <View key={flag} style={styles.stage}>
          <AppText
            testID={testID}
            size={11}
            weight="medium"
            color={isReached ? COLORS.primaryBlue : COLORS.darkGray}
          >
            {translate(label)}
          </AppText>
          {index < STAGES.length - 1 && (
            <Image
              testID={`imgArrowStep${index + 1}${isReached ? 'Active' : 'Disabled'}`}
              source={isReached ? Images.bannerArrowActive : Images.bannerArrow}
              style={styles.arrow}
            />
          )}
        </View>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: windowSize.width * 0.035,
    paddingHorizontal: horizontalScale(10),
    paddingVertical: verticalScale(12),
    borderRadius: 8,
  },
  stage: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(4) },
  arrow: {
    width: horizontalScale(12),
    height: horizontalScale(12),
    resizeMode: 'contain',
    transform: [{ scaleX: isRTL ? -1 : 1 }],
  },
})
