/*
 * Chooses the buttons and notes below the current step of a sale from the step and the order's
 * status. Confirming and opening the choice of shipping go through the `confirmation` object that
 * the caller hands in, so that state lives above this component. Denying takes another path: a
 * local flag mounts a sheet, which sends the answer itself. The label button leaves the app's
 * order data alone and just opens a URL.
 */
import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import type { Id, SoldOrderDetail } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import type { PlainKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'
import { config } from '#/platform/config'
import { crash } from '#/platform/crash'
import { openURL } from '#/platform/linking'

import type { Step } from './steps'
import { flowing, isCourierComing } from './stepTexts'
import { UnavailabilitySheet } from './UnavailabilitySheet'
import type { useAvailability } from './useAvailability'

type Props = {
  step: Step
  order: SoldOrderDetail
  /**
   * A translation key, which `flowing` turns into the text shown. Without it there is no hint row.
   */
  hint?: PlainKey
  /**
   * Handed in because two steps need the same object: `confirm` and `isConfirming` belong to
   * availability, `setChoosingShipping` to shipping. The type follows whatever the hook returns.
   */
  confirmation: ReturnType<typeof useAvailability>
}

/** What the seller can do about the step that is under way. */
export function StepActions({ step, order, hint, confirmation }: Props) {
  // A method can be chosen only in this one status of the shipping step. It also decides how the
  // label button looks. With 'confirmed-availability' and no courier coming, both buttons show:
  // the choice filled, the label outlined with a tinted icon. In another status the label button
  // stands alone and is filled.
  const isChoiceOpen = step === 'shipping' && order.statusName === 'confirmed-availability'
  return (
    <View style={styles.actions}>
      {step === 'availability' && <AvailabilityButtons dmOrderId={order.dmOrderId} {...confirmation} />}
      {isChoiceOpen && (
        <AppButton
          testID="btnChooseShipping"
          title={translate('chooseShippingMethod')}
          onPress={() => confirmation.setChoosingShipping(true)}
          style={styles.wide}
        />
      )}
      {step === 'shipping' && !isCourierComing(order) && (
        <AppButton
          testID="btnShippingLabel"
          variant={isChoiceOpen ? 'outline' : 'filled'}
          title={translate('orderDetailsScreen.confirmShippingLabel')}
          iconAct={Images.fileCheck}
          iconStyle={isChoiceOpen && styles.blue}
          onPress={() => openShippingLabel(order)}
          style={styles.wide}
          viewBtnStyle={styles.label}
        />
      )}
      {step === 'transit' && (
        <View style={styles.trackingNumber}>
          <AppText testID="txtTrackingNumber" selectable weight="medium" align="center">
            {`${translate('orderDetailsScreen.trackingNumber').trim()} ${order.trackingNumber ?? ''}`}
          </AppText>
        </View>
      )}
      {hint && <Hint text={flowing(hint)} isWarning={step !== 'delivery'} />}
    </View>
  )
}

/**
 * The caller spreads the whole `confirmation` object; these are the two members that are read from
 * it here.
 */
type AvailabilityProps = { dmOrderId: Id } & Pick<Props['confirmation'], 'isConfirming' | 'confirm'>

/**
 * Confirming sends at once, while denying first asks again in a sheet. The second button is
 * disabled during a confirmation, so that the opposite answer can't be started while the first is
 * on its way.
 */
function AvailabilityButtons({ dmOrderId, isConfirming, confirm }: AvailabilityProps) {
  // Tells whether the sheet is mounted, as it opens by mounting. It goes back to false only
  // through `onClosed`, and the next press then mounts a fresh sheet.
  const [isDenying, setDenying] = useState(false)
  return (
    <View style={styles.buttons}>
      <AppButton
        testID="btnConfirmAvailability"
        title={translate('orderDetailsScreen.confirmAvailability')}
        loading={isConfirming}
        onPress={confirm}
        style={styles.half}
      />
      <AppButton
        testID="btnConfirmUnavailability"
        title={translate('orderDetailsScreen.confirmUnavailability')}
        disabled={isConfirming}
        onPress={() => setDenying(true)}
        style={[styles.half, styles.quiet]}
        titleStyle={styles.quietTitle}
      />
      {isDenying && <UnavailabilitySheet dmOrderId={dmOrderId} onClosed={() => setDenying(false)} />}
    </View>
  )
}

/**
 * Icon and ink switch together. The caller asks for the red pair in each step but 'delivery'.
 */
const Hint = ({ text, isWarning }: { text: string; isWarning: boolean }) => (
  <View style={styles.hint}>
    <Image source={isWarning ? Images.redExclamation : Images.blueExclamation} style={styles.icon} />
    <AppText size={11} color={isWarning ? RED_INK : PALETTE.BRAND_COLOR} style={styles.text}>
      {text}
    </AppText>
  </View>
)

async function openShippingLabel({ trackingNumber = '' }: SoldOrderDetail) {
  // Encoding keeps characters such as & or # in a tracking number from cutting the query short.
  const url = `${config.COURIER_LABELS}getPDF2.aspx?awbNo=${encodeURIComponent(trackingNumber)}`
  // The press handler doesn't wait for this promise, so a failure to open the URL is caught here
  // and recorded; otherwise it would be an unhandled rejection.
  await openURL(url).catch(crash.recordError)
}

/**
 * `half` replaces a fixed height by a minimum, so a button can grow with a title that wraps, and
 * `alignSelf: 'stretch'` makes its neighbour follow.
 */
const styles = StyleSheet.create({
  actions: { gap: verticalScale(12), marginTop: verticalScale(8) },
  buttons: { flexDirection: 'row', gap: horizontalScale(8) },
  half: {
    flex: 1,
    width: 'auto',
    height: 'auto',
    minHeight: verticalScale(50),
    alignSelf: 'stretch',
    paddingHorizontal: 8,
  },
  quiet: { backgroundColor: PALETTE.GREY_200 },
  quietTitle: { color: PALETTE.grey_600 },
  wide: { width: '100%' },
  label: { gap: 8 },
  blue: { tintColor: PALETTE.BRAND_COLOR },
  trackingNumber: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: horizontalScale(16),
    borderRadius: 22,
    backgroundColor: PALETTE.BRAND_LIGHTER,
  },
  hint: { flexDirection: 'row', gap: 8 },
  icon: { width: 16, height: 16, marginTop: 2 },
  text: { flex: 1 },
})
