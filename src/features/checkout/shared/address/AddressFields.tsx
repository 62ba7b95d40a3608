/*
 * Edits an address without owning it: each change goes to the parent as a partial address and
 * comes back through the address prop. Two flags live here, one for showing errors and one for the
 * open city picker. Leaving a field or opening the picker turns on the errors of all fields at
 * once, and the next change turns them off again.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { toEnglishNumber } from '#/app/helpers/digits'
import type { AddressBody } from '#/data/actions'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppInput } from '#/design/AppInput'
import { ClearableInput } from '#/design/ClearableInput'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { addressErrors } from './address'
import { CityPicker } from './CityPicker'

type Props = {
  address: AddressBody
  /** Receives the fields that have changed. */
  onChange: (changes: Partial<AddressBody>) => void
  /** Tells at once what is wrong, for a form that was sent too early. */
  showsErrors?: boolean
  /**
   * With this, text typed in the picker doesn't count as a city until one is picked from the list.
   */
  onlyListedCities?: boolean
}

/** The fields of an address, with the picker of its city. Leaving one tells what is still wrong with any of them. */
export function AddressFields({ address, onChange, showsErrors = false, onlyListedCities }: Props) {
  const [isChecked, setChecked] = useState(false)
  const [isPicking, setPicking] = useState(false)
  // With showsErrors the messages stay while the buyer types, and each goes once its field is
  // right.
  const errors = isChecked || showsErrors ? addressErrors(address) : {}

  // Hides the errors first, so nobody is told at the third letter that a street is too short. They
  // return when the field is left.
  function change(changes: Partial<AddressBody>) {
    setChecked(false)
    onChange(changes)
  }

  // What the four inputs share. It is spread before their other props, so a later one wins: the
  // postal code replaces onChangeText to convert the digits and then keep the first five, which
  // turns 123456 into 12345.
  const fieldOf = (name: keyof AddressBody) => ({
    value: address[name],
    onChangeText: (text: string) => change({ [name]: text }),
    onBlur: () => setChecked(true),
    error: errors[name] && translate(errors[name]),
  })

  // The city input is for show only: it takes no touches and is hidden from screen readers. The
  // button laid over it opens the picker and speaks the city.
  return (
    <View>
      <ClearableInput
        {...fieldOf('street')}
        testID="inputStreet"
        label={translate('street')}
        placeholder={translate('street')}
        returnKeyType="next"
      />
      <ClearableInput
        {...fieldOf('district')}
        testID="inputDistrict"
        label={translate('district')}
        placeholder={translate('district')}
        returnKeyType="next"
      />
      <View style={styles.row}>
        <ClearableInput
          {...fieldOf('postal_code')}
          testID="inputPostal"
          label={translate('postalCode')}
          placeholder={translate('postalCode')}
          onChangeText={(text) => change({ postal_code: toEnglishNumber(text).slice(0, 5) })}
          keyboardType="number-pad"
          returnKeyType="done"
          containerStyle={styles.half}
        />
        <View style={styles.half}>
          <View pointerEvents="none" aria-hidden>
            <AppInput
              {...fieldOf('city')}
              testID="inputCity"
              label={translate('city')}
              placeholder={translate('city')}
              editable={false}
              tabIndex={-1}
              inputStyle={styles.city}
              renderOnTheRight={() => (
                <AppIcon
                  name={ICONS.arrowDown}
                  size={normalizeFontSize(11)}
                  color={PALETTE.grey_500}
                  style={styles.arrow}
                />
              )}
            />
          </View>
          <PressNativeTouchable
            testID="btnCity"
            accessibilityLabel={`${translate('city')} ${address.city}`}
            onPress={() => {
              // The city input can't be edited, so opening its picker stands in for leaving a
              // field.
              setChecked(true)
              setPicking(true)
            }}
            style={StyleSheet.absoluteFill}
          />
        </View>
      </View>
      <CityPicker
        isVisible={isPicking}
        onClose={() => setPicking(false)}
        city={address.city}
        onChange={(city) => change({ city })}
        onlyListed={onlyListedCities}
      />
    </View>
  )
}

/**
 * The padding keeps a long city name clear of the arrow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: horizontalScale(12) },
  half: { flex: 1 },
  city: { paddingEnd: horizontalScale(30) },
  arrow: { marginEnd: horizontalScale(10) },
})
