import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { sessionRecording } from '#/platform/sessionRecording'

import { ExpiryPicker } from './ExpiryPicker'
import { FieldBox } from './FieldBox'
import { InputWithLabel } from './InputWithLabel'
import { type CardFormState, digitsOf } from './useCardForm'

type Props = {
  form: CardFormState
  /** The row for mada cards shows their logo in the number field. */
  isMada: boolean
}

/** The fields of a card, under the payment row for cards that is selected. */
export function CardForm({ form: { card, change }, isMada }: Props) {
  const [isPicking, setIsPicking] = useState(false)
  const hasExpiry = card.expiryMonth !== '' && card.expiryYear !== ''
  // What is typed here must not be filmed.
  useEffect(() => sessionRecording.stop(), [])

  return (
    <View style={styles.form}>
      <InputWithLabel
        testID="CardNumber"
        label={translate('cardNumber')}
        placeholder="0000 0000 0000 0000"
        keyboardType="phone-pad"
        autoComplete="cc-number"
        value={card.cardNumber}
        onChangeText={(text) => change({ cardNumber: digitsOf(text, 16) })}
        picture={isMada && card.cardNumber !== '' && Images.mada}
      />
      <View style={styles.row}>
        <InputWithLabel
          testID="CVV"
          label={translate('CVV')}
          placeholder="000"
          keyboardType="phone-pad"
          autoComplete="cc-csc"
          value={card.cvv}
          onChangeText={(text) => change({ cvv: digitsOf(text, 3) })}
          style={styles.cvv}
        />
        <PressNativeTouchable
          testID="ExpireDate"
          accessibilityLabel={translate('expireDate')}
          accessibilityValue={{ text: hasExpiry ? `${card.expiryMonth}/${card.expiryYear}` : '' }}
          onPress={() => setIsPicking(true)}
          style={styles.expiry}
        >
          <FieldBox testID="ExpiryDate" label={translate('expireDate')}>
            <AppText
              testID="txtExpiryDateValue"
              size={16}
              weight="medium"
              color={hasExpiry ? COLORS.black : PALETTE.grey_400}
              style={styles.date}
            >
              {hasExpiry ? `${card.expiryMonth} / ${card.expiryYear}` : '00 / 00'}
            </AppText>
          </FieldBox>
        </PressNativeTouchable>
      </View>
      <InputWithLabel
        testID="HolderName"
        label={translate('holderName')}
        placeholder={translate('holderName')}
        autoComplete="cc-name"
        autoCapitalize="words"
        maxLength={30}
        value={card.holderName}
        onChangeText={(holderName) => change({ holderName })}
      />
      <ExpiryPicker
        isVisible={isPicking}
        onClose={() => setIsPicking(false)}
        onPick={(expiryMonth, expiryYear) => change({ expiryMonth, expiryYear })}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: verticalScale(12) },
  row: { flexDirection: 'row', gap: horizontalScale(12) },
  cvv: { width: horizontalScale(150) },
  expiry: { flex: 1 },
  // A date is read from left to right in both languages.
  date: { height: verticalScale(30), lineHeight: verticalScale(30), writingDirection: 'ltr' },
})
