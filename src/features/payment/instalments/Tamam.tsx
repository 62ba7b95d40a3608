import { type ReactNode, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { PAYMENT_TYPE } from '#/constants/tables'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { digitsOf } from '../cards/useCardForm'
import { MethodRow } from '../screen/MethodRow'

type Props = {
  /** The selected one. */
  paymentMethod: string
  onSelect: () => void
  /** Receives the buyer's national id once it is complete, and null while it isn't. */
  onComplete: (nationalId: string | null) => void
  /** What else there is to know, under the field. */
  children?: ReactNode
}

const LENGTH = 10

/** The row for instalments by Tamam, which asks who the buyer is. */
export function Tamam({ paymentMethod, onSelect, onComplete, children }: Props) {
  const [nationalId, setNationalId] = useState('')
  const isComplete = nationalId.length === LENGTH
  const isIncomplete = nationalId !== '' && !isComplete

  function type(typed: string) {
    const text = digitsOf(typed, LENGTH)
    setNationalId(text)
    onComplete(text.length === LENGTH ? text : null)
  }

  return (
    <MethodRow
      testID="rowTamam"
      name="Tamam"
      logos={[Images.tamamLogo]}
      text={translate('tamamInstallment')}
      note={translate('tamamTimings')}
      isSelected={paymentMethod === PAYMENT_TYPE.TAMAM_PAY}
      onPress={onSelect}
    >
      {/* The field would show its own label only once it has focus, and the placeholder doesn't name the number. */}
      <AppText size={12} color={PALETTE.grey_500} style={styles.label}>
        {translate('iqama')}
      </AppText>
      <AppInput
        testID="inputNationalId"
        accessibilityLabel={translate('iqama')}
        placeholder={translate('enterNumber')}
        keyboardType="number-pad"
        maxLength={LENGTH}
        value={nationalId}
        onChangeText={type}
        error={isIncomplete ? translate('tamamIncomplete') : undefined}
        inputStyle={[styles.input, isComplete && styles.complete, isIncomplete && styles.incomplete]}
        renderOnTheRight={() =>
          nationalId !== '' && (
            <View style={styles.icon}>
              <Image source={isComplete ? Images.tamamSuccess : Images.tamamError} />
            </View>
          )
        }
      />
      {children}
    </MethodRow>
  )
}

const styles = StyleSheet.create({
  label: { marginBottom: verticalScale(6) },
  input: { borderWidth: 1, borderBottomWidth: 1, borderRadius: 8 },
  complete: { borderColor: 'rgba(36, 192, 129, 0.4)' },
  incomplete: { borderColor: 'rgba(242, 0, 0, 0.4)' },
  icon: { marginEnd: horizontalScale(12) },
})
