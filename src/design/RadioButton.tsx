/*
 * Draws one option of a single-choice list: a picture or a badge with the code, then the label,
 * then the radio mark. A press anywhere on the row reports the option's code to the owner, which
 * must pass back a new `selected` for the mark to change.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { AppText } from './AppText'
import { RadioMark } from './Marks'
import { PressNativeTouchable } from './PressNativeTouchable'
import { COLORS, horizontalScale, normalizeFontSize, verticalScale } from './tokens'

/**
 * `Code` can be narrowed to a union of codes, so that `onSelected` gets that union and not just
 * any string.
 */
type RadioButtonProps<Code extends string = string> = {
  /** The option's code, passed to `onSelected`. */
  type: Code
  /**
   * The visible label, which is also the row's test ID and its name for screen readers, so it
   * should differ between the rows of a list.
   */
  value: string
  /** Shown in place of the badge with the code. */
  imageSource?: ImageSourcePropType
  selected: boolean
  /**
   * Called on a press of the selected row too. If it returns a promise, this row ignores presses
   * until that settles.
   */
  onSelected: (type: Code) => void
}

/** A row of a single-choice list. The list's owner holds the selection. */
export function RadioButton<Code extends string>(props: RadioButtonProps<Code>) {
  const { type, value, imageSource, selected, onSelected } = props
  return (
    <PressNativeTouchable
      testID={value}
      accessibilityRole="radio"
      aria-label={value}
      aria-checked={selected}
      onPress={() => onSelected(type)}
      style={styles.row}
    >
      <View style={styles.choice}>
        {imageSource ? (
          <Image source={imageSource} style={styles.image} />
        ) : (
          <View style={styles.badge}>
            <AppText maxFontSizeMultiplier={1} weight="bold" color={COLORS.white}>
              {type.toUpperCase()}
            </AppText>
          </View>
        )}
        <AppText size={16} color={COLORS.onyx} style={styles.label}>
          {value}
        </AppText>
      </View>
      <RadioMark isSelected={selected} />
    </PressNativeTouchable>
  )
}

/**
 * Follows the font scale so that the code fits: a normalized size of 14 gives 28. The badge's text
 * ignores the phone's font size setting, as the badge wouldn't grow with it.
 */
const SIDE = normalizeFontSize(14) * 2

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: horizontalScale(26),
  },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  image: { width: SIDE, height: SIDE, borderRadius: 4, resizeMode: 'contain' },
  badge: {
    width: SIDE,
    height: SIDE + verticalScale(2),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: COLORS.icon,
  },
  label: { flexShrink: 1, marginHorizontal: horizontalScale(20) },
})
