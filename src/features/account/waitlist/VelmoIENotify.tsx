import { useEffect, useState } from 'react'
import { Image, Keyboard, StyleSheet, View } from 'react-native'

import { useRegionConfig } from '#/app/config/regionConfig'
import { toEnglishNumber } from '#/app/helpers/digits'
import { outcomeOf, postAPI, type ApiEnvelopeV2 } from '#/data/http'
import { V2 } from '#/data/url'
import { Animation } from '#/design/Animation'
import { AppButton } from '#/design/AppButton'
import { AppInput } from '#/design/AppInput'
import { AppModalWithKeyboardAvoid } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { showError } from '#/design/showError'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import type { PlainKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'
import { isRTL } from '#/platform/direction'
import { readText, writeText } from '#/platform/storage'

const REGISTERED = 'AddedWhiteList'
const DIGITS = 9

function problemOf(mobileNumber: string): PlainKey | undefined {
  if (!mobileNumber) return 'required'
  if (mobileNumber.length !== DIGITS) return 'mobile9digits'
  return mobileNumber.startsWith('5') ? undefined : 'mobileStartWith5'
}

/** In the Emirates the marketplace isn't open yet: whoever leaves a number is told when it is. */
export function VelmoIENotify() {
  const region = useRegionConfig().regionSettings?.region
  const [isVisible, setVisible] = useState(false)
  const [isRegistered, setRegistered] = useState(false)

  useEffect(() => {
    if (region !== 'AE') return
    readText(REGISTERED).then((registered) => setVisible(!registered), crash.recordError)
  }, [region])

  const close = () => setVisible(false)
  return (
    <AppModalWithKeyboardAvoid isVisible={isVisible} closeModal={close}>
      {isRegistered ? <Thanks onClose={close} /> : <NumberForm onRegistered={() => setRegistered(true)} />}
    </AppModalWithKeyboardAvoid>
  )
}

function NumberForm({ onRegistered }: { onRegistered: () => void }) {
  const [mobileNumber, setMobileNumber] = useState<string>()
  const [isBusy, setBusy] = useState(false)
  const [isRefused, setRefused] = useState(false)
  const problem = mobileNumber === undefined ? undefined : problemOf(mobileNumber)
  const error = problem ?? (isRefused ? 'failedToAddWhiteList' : undefined)

  function type(text: string) {
    setMobileNumber(toEnglishNumber(text))
    setRefused(false)
  }

  async function register() {
    Keyboard.dismiss()
    if (!mobileNumber || problem) return
    setBusy(true)
    try {
      const reply = await postAPI<ApiEnvelopeV2>(`${V2}user/signup-wait-list`, { mobileNumber })
      const outcome = outcomeOf(reply)
      if (outcome === 'success') {
        await writeText(REGISTERED, 'yes').catch(crash.recordError)
        return onRegistered()
      }
      if (outcome === 'refusal') setRefused(true)
      else showError()
    } catch {
      showError()
    }
    setBusy(false)
  }

  return (
    <View testID="popupWaitList" style={styles.content}>
      <Image source={Images.icnCircle} style={styles.icon} />
      <AppText accessibilityRole="header" size={18} weight="bold" align="center" color={COLORS.primaryBlue}>
        {translate('appUnderDevelopment')}
      </AppText>
      <AppText align="center">{translate('registerMobileNotifiedUponAvailability')}</AppText>
      <AppInput
        testID="inputWaitListNumber"
        accessibilityLabel={translate('registerMobileNotifiedUponAvailability')}
        placeholder="5xxxxxxxxx"
        keyboardType="phone-pad"
        returnKeyType="done"
        maxLength={DIGITS}
        value={mobileNumber ?? ''}
        onChangeText={type}
        error={error && translate(error)}
        containerStyle={styles.field}
        inputStyle={styles.input}
        {...(isRTL ? { renderOnTheRight: CountryCode } : { renderOnTheLeft: CountryCode })}
      />
      <AppButton
        testID="btnRegisterWaitList"
        title={translate('register')}
        disabled={mobileNumber?.length !== DIGITS}
        loading={isBusy}
        onPress={register}
        style={styles.button}
      />
    </View>
  )
}

const CountryCode = () => (
  <View style={styles.code}>
    <Image source={Images.ae} style={styles.flag} />
    <AppText style={styles.ltr}>+971</AppText>
  </View>
)

const Thanks = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.content}>
    <Animation source={Images.checkList} autoPlay style={styles.animation} />
    <AppText accessibilityRole="header" size={18} weight="bold" align="center">
      {translate('thankForYourVisit')}
    </AppText>
    <AppText align="center">{translate('weComingSoon')}</AppText>
    <AppButton title={translate('finished')} onPress={onClose} style={styles.button} />
  </View>
)

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: verticalScale(14),
    paddingHorizontal: horizontalScale(20),
    paddingBottom: verticalScale(20),
  },
  icon: { width: 72, height: 72, resizeMode: 'contain' },
  field: { alignSelf: 'stretch' },
  input: {
    // eslint-disable-next-line no-restricted-syntax -- flag, code and number run from left to right in Arabic too
    textAlign: 'left',
    [isRTL ? 'paddingEnd' : 'paddingStart']: horizontalScale(110),
  },
  code: {
    width: 100,
    flexDirection: isRTL ? 'row-reverse' : 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  flag: { width: 26, height: 18, resizeMode: 'contain' },
  ltr: { writingDirection: 'ltr' },
  button: { width: '100%', borderRadius: 5 },
  animation: { width: 100, height: 100 },
})
