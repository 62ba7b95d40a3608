/*
 * Draws a row of five stars that holds no state: the parent passes the rating in and gets the
 * pressed star back. With a rate of 3, stars 1 to 3 are coloured, but only star 3 is checked, as
 * in any radio group.
 */
import { StyleSheet, View } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE } from '#/design/tokens'

type Props = {
  /** 0 until one is chosen. */
  rate: number
  /**
   * Gets 1 to 5, never 0: a choice can be changed but not taken back.
   */
  onChange: (rate: number) => void
}

/** Five stars to choose from. */
export const StarPicker = ({ rate, onChange }: Props) => (
  <View accessibilityRole="radiogroup" style={styles.row}>
    {[1, 2, 3, 4, 5].map((star) => (
      <PressNativeTouchable
        key={star}
        testID={`btnStar${star}`}
        accessibilityRole="radio"
        accessibilityLabel={`${star} / 5`}
        accessibilityState={{ checked: star === rate }}
        onPress={() => onChange(star)}
        style={styles.star}
      >
        <AppImage
          source={Images.starTrackProduct}
          contentFit="contain"
          tintColor={star <= rate ? PALETTE.PROGRESS : PALETTE.GREY_200}
          style={styles.picture}
        />
      </PressNativeTouchable>
    ))}
  </View>
)

/**
 * Worked out once, when the module loads, and used for both sides to keep the picture square.
 */
const SIZE = normalizeFontSize(40)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  star: { paddingVertical: 4, paddingHorizontal: horizontalScale(4) },
  picture: { width: SIZE, height: SIZE },
})
