import { StyleSheet, View } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import type { TextKind } from './sendText'

export const SuccessAnswerQuestionBanner = ({ type }: { type: TextKind }) => {
  const isQuestion = type === 'sendQuestion'
  return (
    <View testID="bannerSuccessQuestionAnswer" accessibilityRole="alert" style={styles.banner}>
      <View style={styles.circle}>
        <AppImage
          testID="iconSuccessBanner"
          source={Images.successIcon}
          contentFit="contain"
          style={styles.icon}
        />
      </View>
      <View style={styles.texts}>
        <AppText testID="txtSuccessBannerTitle" size={14} weight="medium">
          {translate(isQuestion ? 'successBanner.titleAsk' : 'successBanner.titleAnswer')}
        </AppText>
        <AppText testID="txtSuccessBannerDesc" size={12} color={PALETTE.grey_500}>
          {translate(isQuestion ? 'successBanner.descAsk' : 'successBanner.descAnswer')}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingVertical: verticalScale(12),
    paddingHorizontal: horizontalScale(16),
    borderTopWidth: 2,
    borderColor: COLORS.green,
    backgroundColor: COLORS.babyGreen,
  },
  circle: {
    width: 25,
    height: 25,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12.5,
    backgroundColor: PALETTE.WHITE,
  },
  icon: { width: 15, height: 15 },
  texts: { flex: 1 },
})
