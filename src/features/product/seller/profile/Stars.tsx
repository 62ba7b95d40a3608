/*
 * Draws a grey row of stars and, on top, a coloured copy cut off at the width of the rating.
 */
import { StyleSheet, View } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { Images } from '#/design/images'
import { PALETTE } from '#/design/tokens'

type Props = {
  /** 0 to 5, drawn to the half star. */
  rate: number
  size: number
  testID?: string
}

/** A rating as five stars. */
export function Stars({ rate, size, testID }: Props) {
  // Rounds to the nearest half: 3.7 doubles to 7.4, becomes 7 and gives 3.5, so 70 of 100 points
  // at size 20. The spoken label keeps 3.7.
  const filled = Math.round(rate * 2) / 2
  return (
    <View testID={testID} accessible accessibilityRole="image" accessibilityLabel={`${rate} / 5`}>
      <Row size={size} color={PALETTE.GREY_200} />
      <View style={[styles.filled, { width: filled * size }]}>
        <Row size={size} color={PALETTE.PROGRESS} />
      </View>
    </View>
  )
}

/**
 * The fixed width keeps the coloured row at full length inside its narrower clip, star upon star.
 */
const Row = ({ size, color }: { size: number; color: string }) => (
  <View style={[styles.row, { width: 5 * size }]}>
    {[1, 2, 3, 4, 5].map((star) => (
      <AppImage
        key={star}
        source={Images.starTrackProduct}
        contentFit="contain"
        tintColor={color}
        style={{ width: size, height: size }}
      />
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  filled: { position: 'absolute', top: 0, start: 0, overflow: 'hidden' },
})
