import { type ReactNode, useRef } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { MixpanelParams } from '#/constants/events'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import type { ModalizeRef } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { formatAmount, translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'
import { isRTL } from '#/platform/direction'
import { windowSize } from '#/platform/window'

import { useListingFee } from './useListingFee'
import { cancelListing } from '../../kit/cancelListing'
import { CancelSheet } from '../../kit/CancelSheet'
import { ButtonText } from '../../kit/ListingStep'

type Props = {
  testID: string
  picture: ImageSourcePropType
  /** Pictures behind the page. */
  decoration?: ReactNode
  title: string
  description: ReactNode
  claimTitle: string
  /** How the fee comes back. */
  claims: string[]
  /** Stands between the claims and the price. */
  children?: ReactNode
  /** What the fee is for, in one or two lines. */
  purpose: string[]
  buttonTitle: string
  isButtonSquare?: boolean
}

/** Asks for a fee that the seller gets back. */
export function SecurityFeePage({ claims, purpose, isButtonSquare = false, ...props }: Props) {
  const { amount, pay, isChecking } = useListingFee()
  const currency = useCurrency()
  const cancelSheet = useRef<ModalizeRef>(null)

  async function payNow() {
    await pay()
    mixpanel.track(MixpanelParams.Security_fee_pay_now)
  }

  return (
    <>
      <Screen
        testID={props.testID}
        style={styles.content}
        footer={
          <View style={styles.footer}>
            <View style={styles.price}>
              <AppText testID="txtFeeAmount" size={22} weight="bold" color={PALETTE.DARK_BRAND}>
                {`${formatAmount(amount)} ${currency} /`}
              </AppText>
              <View>
                {purpose.filter(Boolean).map((line) => (
                  <AppText key={line} size={13} color={PALETTE.grey_500}>
                    {line}
                  </AppText>
                ))}
              </View>
            </View>
            <AppButton
              testID="btnPayNow"
              title={props.buttonTitle}
              loading={isChecking}
              onPress={payNow}
              style={isButtonSquare && styles.square}
            />
          </View>
        }
      >
        {props.decoration}
        <PressNativeTouchable
          testID="btnCancel"
          onPress={() => cancelSheet.current?.open()}
          style={styles.cancel}
        >
          <ButtonText text={translate('cancel')} />
        </PressNativeTouchable>
        <Image source={props.picture} style={styles.picture} />
        <AppText accessibilityRole="header" size={22} weight="bold" align="center">
          {props.title}
        </AppText>
        <View style={styles.description}>{props.description}</View>
        <View style={styles.claims}>
          <AppText accessibilityRole="header" size={16} weight="semi_bold">
            {props.claimTitle}
          </AppText>
          {claims.map((claim) => (
            <View key={claim} style={styles.claim}>
              <Image source={Images.checkRight} style={styles.tick} />
              <AppText style={styles.claimText}>{claim.replaceAll('\n', ' ')}</AppText>
            </View>
          ))}
        </View>
        {props.children}
      </Screen>
      <CancelSheet
        ref={cancelSheet}
        onPressYes={() => cancelSheet.current?.close(cancelListing)}
        onPressNo={() => cancelSheet.current?.close()}
      />
    </>
  )
}

const styles = StyleSheet.create({
  content: {
    gap: verticalScale(12),
    paddingHorizontal: horizontalScale(24),
    paddingBottom: verticalScale(16),
  },
  cancel: {
    minHeight: 44,
    // At the left in both languages.
    alignSelf: isRTL ? 'flex-end' : 'flex-start',
    justifyContent: 'center',
  },
  picture: {
    width: windowSize.width * 0.35,
    height: windowSize.height * 0.2,
    alignSelf: 'center',
    resizeMode: 'contain',
  },
  description: { gap: verticalScale(6) },
  claims: { gap: verticalScale(8) },
  claim: { flexDirection: 'row', gap: horizontalScale(10) },
  tick: { width: 20, height: 20, marginTop: 2, resizeMode: 'contain' },
  claimText: { flex: 1 },
  footer: { gap: verticalScale(10), paddingVertical: verticalScale(12), backgroundColor: PALETTE.WHITE },
  price: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: horizontalScale(8),
  },
  square: { borderRadius: horizontalScale(4) },
})
