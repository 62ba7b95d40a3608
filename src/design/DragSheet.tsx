import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

import { AppText } from './AppText'
import { FootSpace } from './FootSpace'
import { Overlay } from './Overlay'
import { COLORS, horizontalScale, verticalScale } from './tokens'

type Props = {
  isVisible: boolean
  /** Called after a drag, a press outside or the back button. The owner then sets `isVisible` to false. */
  onClose: () => void
  /** The sheet's name for screen readers, shown at its top unless `hidesTitle` is set. */
  title: string
  hidesTitle?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

const DURATION = 300

/** Distance and velocity from which a drag closes the sheet. */
const FAR = verticalScale(100)
const FAST = 800

/** A sheet as high as its content, with a handle to drag it shut. */
export const DragSheet = ({ isVisible, ...props }: Props) => (
  <Overlay
    isVisible={isVisible}
    duration={DURATION}
    slides
    backdrop={COLORS.rgbaBlack(0.25)}
    onBack={props.onClose}
    onPressOutside={props.onClose}
    accessibilityLabel={props.title}
  >
    <Sheet {...props} />
  </Overlay>
)

function Sheet({ onClose, title, hidesTitle = false, style, children }: Omit<Props, 'isVisible'>) {
  const dragged = useSharedValue(0)
  const motion = useAnimatedStyle(() => ({ transform: [{ translateY: dragged.get() }] }))

  const drag = Gesture.Pan()
    .withTestId('dragSheetHandle')
    .runOnJS(true)
    .onUpdate(({ translationY }) => dragged.set(Math.max(translationY, 0)))
    .onFinalize(({ translationY, velocityY }, isFinished) => {
      // Runs together with the overlay's exit, and returns a sheet that stays open to its place.
      dragged.set(withTiming(0, { duration: DURATION }))
      if (isFinished && (translationY > FAR || (translationY > 0 && velocityY > FAST))) onClose()
    })

  return (
    <Animated.View testID="modalApp" style={[styles.sheet, style, motion]}>
      <GestureDetector gesture={drag}>
        <View testID="dragSheetHandle" style={styles.head}>
          <View style={styles.handle} />
          {!hidesTitle && (
            <AppText accessibilityRole="header" size={18} weight="bold" align="center" style={styles.title}>
              {title}
            </AppText>
          )}
        </View>
      </GestureDetector>
      {children}
      <FootSpace />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    maxHeight: '90%',
    overflow: 'hidden',
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: COLORS.white,
  },
  head: { minHeight: 44 },
  handle: {
    width: horizontalScale(50),
    height: verticalScale(4),
    marginVertical: verticalScale(12),
    alignSelf: 'center',
    borderRadius: 10,
    backgroundColor: COLORS.colorShadowA,
  },
  title: { marginHorizontal: horizontalScale(24), marginBottom: verticalScale(12) },
})
