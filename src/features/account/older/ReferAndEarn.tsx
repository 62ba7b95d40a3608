import { useEffect } from 'react'
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { MixpanelParams } from '#/constants/events'
import { requestUserProfile } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import { showAlert } from '#/platform/alert'
import { crash } from '#/platform/crash'
import { share } from '#/platform/sharing'
import { windowSize } from '#/platform/window'

/** The user's own discount code, and what sharing it earns. */
export function ReferAndEarn() {
  const dispatch = useDispatch()
  const code = useParam('user')?.referralCode
  const currency = useCurrency()
  useEffect(() => {
    dispatch(requestUserProfile())
  }, [dispatch])

  async function shareCode() {
    crash.log(MixpanelParams.Share_ReferAndEarn_Code)
    if (!code) return
    try {
      await share({ text: code })
    } catch (error) {
      crash.recordError(error)
      showAlert(error instanceof Error ? error.message : String(error))
    }
  }

  const steps = [
    translate('referStep1'),
    translate('referStep2', { currency }),
    translate('referStep3', { currency }),
  ]
  const numbers = [translate('1'), translate('2'), translate('3')]

  return (
    <Screen
      testID="screenReferAndEarn"
      header={<HeaderWithBack title={translate('referAndEarn')} onBackPressHandler={() => goBack()} />}
      style={styles.content}
      footer={
        <View style={styles.footer}>
          <AppText color={PALETTE.grey_600}>{translate('shareYourDiscountCode')}</AppText>
          <PressNativeTouchable
            testID="btnShareCode"
            accessibilityLabel={`${translate('share')} ${code ?? ''}`}
            aria-busy={!code}
            onPress={shareCode}
            style={styles.button}
          >
            {code ? (
              <>
                <Image source={Images.shareIcon} style={styles.icon} />
                <AppText size={18} weight="bold" color={COLORS.white}>
                  {code.toUpperCase()}
                </AppText>
              </>
            ) : (
              <ActivityIndicator color={COLORS.white} />
            )}
          </PressNativeTouchable>
        </View>
      }
    >
      <AppImage source={Images.referralIllustratrion} contentFit="contain" style={styles.picture} />
      <AppText accessibilityRole="header" size={20} weight="bold" align="center" color={COLORS.primaryBlue}>
        {translate('howItWork')}
      </AppText>
      <View>
        {steps.map((text, index) => (
          <View key={index} style={styles.step}>
            <View style={styles.rail}>
              <AppText size={12} weight="bold" align="center" style={styles.number}>
                {numbers[index]}
              </AppText>
              {index < steps.length - 1 && <View style={styles.line} />}
            </View>
            <AppText style={styles.text}>{text}</AppText>
          </View>
        ))}
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(20), padding: horizontalScale(24) },
  picture: { width: '100%', height: windowSize.height * 0.25 },
  step: { flexDirection: 'row', gap: horizontalScale(12) },
  rail: { alignItems: 'center' },
  number: {
    width: 22,
    height: 22,
    overflow: 'hidden',
    borderRadius: 11,
    lineHeight: 22,
    backgroundColor: COLORS.secondaryGreen,
  },
  line: {
    flex: 1,
    minHeight: verticalScale(30),
    borderStartWidth: 1,
    borderStyle: 'dashed',
    borderColor: COLORS.secondaryGreen,
  },
  text: { flex: 1, paddingBottom: verticalScale(16) },
  footer: { alignItems: 'center', gap: verticalScale(8), paddingBottom: verticalScale(24) },
  button: {
    width: '80%',
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderRadius: 25,
    backgroundColor: COLORS.primaryBlue,
  },
  icon: { width: 25, height: 25, tintColor: COLORS.white },
})
