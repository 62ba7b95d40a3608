/*
 * Draws a round badge with the hours left, inside a ring image chosen by the same number. The
 * check is on the type and not on truthiness, so 0 still shows a badge. Negative hours read as 0.
 */
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = { timeLeft: number | undefined; style?: StyleProp<ViewStyle> }

/** The hours that a seller has left for the next step. Nothing where it isn't timed, which may come as an empty text. */
export const TimerOrderSoldComonent = ({ timeLeft, style }: Props) =>
  typeof timeLeft === 'number' && (
    <View accessible style={[styles.badge, style]}>
      <Image source={ringOf(timeLeft)} style={styles.ring} />
      <AppText allowFontScaling={false} size={8} align="center" style={styles.word}>
        {translate('soldOrder.timeLeft')}
      </AppText>
      <AppText
        testID="txtTimeLeftValue"
        allowFontScaling={false}
        size={22}
        weight="bold"
        style={styles.hours}
      >
        {Math.max(0, timeLeft)}
      </AppText>
      <AppText allowFontScaling={false} size={8} align="center" style={styles.word}>
        {translate('soldOrder.hour')}
      </AppText>
    </View>
  )

/**
 * The order of the checks matters, and the bounds differ: 7 and 15 both belong to the third image,
 * 24 to the fifth. So -1 and 0 give `hoursTimer1`, 6 gives `hoursTimer2`, 16 gives `hoursTimer4`.
 */
function ringOf(hours: number) {
  if (hours <= 0) return Images.hoursTimer1
  if (hours < 7) return Images.hoursTimer2
  if (hours <= 15) return Images.hoursTimer3
  return hours < 24 ? Images.hoursTimer4 : Images.hoursTimer5
}

/**
 * The ring is centred by its numbers: 5 + 75 + 5 = 85. Being absolute, it takes no room from the
 * text.
 */
const styles = StyleSheet.create({
  badge: {
    width: 85,
    height: 85,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 43,
    backgroundColor: PALETTE.WHITE,
  },
  ring: { position: 'absolute', top: 5, start: 5, width: 75, height: 75 },
  word: { lineHeight: 11 },
  hours: { lineHeight: 25 },
})
