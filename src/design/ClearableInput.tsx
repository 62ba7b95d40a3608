/*
 * Puts a button into the right side of `AppInput` while there is text. A press passes "" to
 * `onChangeText`, and the field empties once the owner hands that value back.
 */
import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'

import { translate } from '#/i18n/translate'

import { ICONS, PressedIcon } from './AppIcon'
import { AppInput } from './AppInput'
import { COLORS, horizontalScale, normalizeFontSize } from './tokens'

/**
 * Makes both props required, whatever `AppInput` itself asks for, because the cross needs them.
 */
type Props = ComponentProps<typeof AppInput> & { value: string; onChangeText: (text: string) => void }

/** A field with a cross that empties it. */
export function ClearableInput(props: Props) {
  const { value, onChangeText, testID } = props
  return (
    <AppInput
      {...props}
      inputStyle={[styles.input, props.inputStyle]}
      renderOnTheRight={() =>
        value !== '' && (
          <PressedIcon
            testID={`${testID}Clear`}
            accessibilityLabel={translate('clear')}
            name={ICONS.close}
            size={normalizeFontSize(12)}
            color={COLORS.darkGray}
            onPress={() => onChangeText('')}
            containerStyle={styles.clear}
          />
        )
      }
    />
  )
}

/**
 * The end padding is as wide as the cross's container, so that long text does not run under it.
 */
const styles = StyleSheet.create({
  input: { paddingEnd: horizontalScale(40) },
  clear: { width: horizontalScale(40), height: '100%' },
})
