/*
 * Lets a seller pick one of two ways of shipping in a modal and hands the pick to the caller. The
 * outer component only maps its props onto the modal, while the pick is local state of the inner
 * one, so the caller hears nothing until the confirm button is pressed. From then on `isSending`
 * comes down from the caller and takes effect both in the modal and on the button. No request is
 * sent from here and `isVisible` is never changed here: both are up to whoever renders the sheet.
 */
import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppModal } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RadioMark } from '#/design/Marks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { APP_COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import type { ShippingMethod } from './soldOrder'

type Props = {
  isVisible: boolean
  isSending: boolean
  /**
   * Gets a picked method, never undefined: the button is disabled until there is one, and its
   * handler checks `chosen` again, which also narrows the type.
   */
  onConfirm: (method: ShippingMethod) => void
  onClose: () => void
}

/** Asks how a sold device gets to the courier. */
export const ShippingMethodSheet = ({ isVisible, isSending, onConfirm, onClose }: Props) => (
  <AppModal
    isVisible={isVisible}
    // A choice on its way can't be called back.
    closeModal={isSending ? undefined : onClose}
    disableTouchOutsideToClose={false}
    showTopBorder={false}
    withClose
  >
    <Choice isSending={isSending} onConfirm={onConfirm} />
  </AppModal>
)

/**
 * `as const` keeps the literal types, so that `method` fits `ShippingMethod` and the other two
 * pass as translation keys instead of plain strings. The order here is the order on screen.
 * `method` is also part of the test ids: 'Pickup' gives `btnPickup`, and `radioPickup` as long as
 * it isn't chosen.
 */
const METHODS = [
  { method: 'Pickup', title: 'pickup', text: 'pickupDescription' },
  { method: 'Dropoff', title: 'dropoff', text: 'dropoffDescription' },
] as const

function Choice({ isSending, onConfirm }: Pick<Props, 'isSending' | 'onConfirm'>) {
  // Undefined until the first tap, as no method is preselected. After a tap on Pickup its row is
  // checked and the button enabled; a tap on Dropoff replaces the value, so no two rows are
  // checked at once. The value lasts as long as this component stays mounted, so a second try
  // after a failed request needs no new pick.
  const [chosen, setChosen] = useState<ShippingMethod>()
  return (
    <View style={styles.sheet}>
      <View style={styles.confirmed}>
        <Image source={Images.checkCircle} />
        <AppText weight="medium" color={PALETTE.DARK_BRAND}>
          {translate('availabilityConfirmed')}
        </AppText>
      </View>
      <AppText accessibilityRole="header" size={22} weight="bold">
        {translate('chooseShippingMethod')}
      </AppText>
      <View accessibilityRole="radiogroup" style={styles.methods}>
        {METHODS.map(({ method, title, text }) => (
          <PressNativeTouchable
            key={method}
            testID={`btn${method}`}
            accessibilityRole="radio"
            accessibilityState={{ checked: chosen === method }}
            onPress={() => setChosen(method)}
            style={[styles.method, chosen === method && styles.chosen]}
          >
            <RadioMark
              isSelected={chosen === method}
              testID={chosen === method ? undefined : `radio${method}`}
            />
            <View style={styles.words}>
              <AppText size={16} weight="semi_bold">
                {translate(title)}
              </AppText>
              <AppText size={12} color={PALETTE.grey_500}>
                {translate(text)}
              </AppText>
            </View>
          </PressNativeTouchable>
        ))}
      </View>
      <View style={styles.note}>
        <Image source={Images.infoCircleBlue} />
        <View style={styles.words}>
          <AppText weight="medium" color={PALETTE.DARK_BRAND}>
            {translate('shippingNote')}
          </AppText>
          <AppText size={12}>{translate('shippingNoteDescription')}</AppText>
        </View>
      </View>
      <AppButton
        testID="btnConfirmShipping"
        title={translate('confirmShippingMethod')}
        disabled={!chosen}
        loading={isSending}
        onPress={() => chosen && onConfirm(chosen)}
        style={styles.button}
      />
    </View>
  )
}

/**
 * `chosen` comes after `method` in the row's style array, so its border colour wins. It leaves the
 * border width at 1, and the row keeps its size when picked.
 */
const styles = StyleSheet.create({
  sheet: { gap: verticalScale(16), padding: horizontalScale(20), paddingTop: verticalScale(64) },
  confirmed: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  methods: { gap: verticalScale(12) },
  method: {
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    padding: horizontalScale(14),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: APP_COLORS.darkBorder,
  },
  chosen: { borderColor: PALETTE.INFO, backgroundColor: PALETTE.BRAND_LIGHTER },
  words: { flex: 1, gap: 2 },
  note: {
    flexDirection: 'row',
    gap: horizontalScale(10),
    padding: horizontalScale(14),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  button: { width: '100%' },
})
