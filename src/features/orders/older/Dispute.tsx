import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { requestCancelOrder } from '#/data/older/actions'
import { useDispatch, useParam } from '#/data/store'
import { AppButton } from '#/design/AppButton'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'

const LONGEST_REASON = 500

/** The buyer says what is wrong with a delivered order. */
export function Dispute({ route, navigation }: ScreenProps<'Dispute'>) {
  const dispatch = useDispatch()
  const isSending = useParam('cancelOrderLoading') ?? false
  const [reason, setReason] = useState('')
  const isGiven = reason.trim() !== ''

  function onDisputePressHandler() {
    mixpanel.track(MixpanelParams.Dispute)
    crash.log(MixpanelParams.Dispute)
    const orderId = route.params?.orderId
    if (isGiven && orderId) dispatch(requestCancelOrder(orderId, reason, navigation))
  }

  return (
    <>
      <Screen
        testID="screenDispute"
        header={<HeaderWithBack title={translate('dispute')} onBackPressHandler={() => goBack()} />}
        footer={
          <View style={styles.footer}>
            <AppButton
              testID="btnDispute"
              title={translate('dispute')}
              onPress={onDisputePressHandler}
              style={!isGiven && styles.waiting}
            />
          </View>
        }
        style={styles.content}
      >
        <AppText size={16} weight="medium">
          {translate('enterReason')}
        </AppText>
        <AppInput
          testID="inputReason"
          accessibilityLabel={translate('enterReason')}
          multiline
          maxLength={LONGEST_REASON}
          value={reason}
          onChangeText={setReason}
          placeholder={translate('thePhoneConditionIsLike')}
          returnKeyType="done"
          inputStyle={styles.input}
        />
      </Screen>
      <VelmoLoader isVisible={isSending} />
    </>
  )
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(12), padding: horizontalScale(20) },
  input: {
    height: verticalScale(150),
    borderWidth: 1,
    borderRadius: 8,
    textAlignVertical: 'top',
  },
  footer: { paddingVertical: verticalScale(16) },
  waiting: { backgroundColor: PALETTE.grey_400 },
})
