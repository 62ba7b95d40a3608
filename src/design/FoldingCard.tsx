import { type ReactNode, useEffect, useState } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

import { FoldArrow } from './AppIcon'
import { AppText } from './AppText'
import { PressNativeTouchable } from './PressNativeTouchable'
import { COLORS, horizontalScale, normalizeFontSize, verticalScale } from './tokens'
import { useLeaving } from './useLeaving'

type Props = {
  title: string
  /** A text, or elements with their own styles. */
  children: ReactNode
  /** For a list that keeps at most one card open. Without it the card holds its own state. */
  isOpen?: boolean
  onToggle?: () => void
  titleTestID?: string
  style?: StyleProp<ViewStyle>
}

/** A question that opens to show its answer. */
export function FoldingCard({ title, children, titleTestID = 'faqTitle', style, ...props }: Props) {
  const [isOpenedHere, setOpenedHere] = useState(false)
  const isOpen = props.isOpen ?? isOpenedHere
  const toggle = props.onToggle ?? (() => setOpenedHere(!isOpen))

  return (
    <View testID="faq" style={[styles.card, style]}>
      <PressNativeTouchable accessibilityState={{ expanded: isOpen }} onPress={toggle} style={styles.head}>
        <AppText testID={titleTestID} weight="medium" style={styles.title}>
          {title}
        </AppText>
        <FoldArrow
          testID="faqArrow"
          isOpen={isOpen}
          size={normalizeFontSize(12)}
          color={COLORS.primaryBlue}
        />
      </PressNativeTouchable>
      <Fold isOpen={isOpen} testID="faqContent">
        {/* The whole card can be pressed. Screen readers and keyboards have the button above. */}
        <Pressable accessible={false} tabIndex={-1} onPress={toggle}>
          {typeof children === 'string' ? <AppText color={COLORS.grayText2}>{children}</AppText> : children}
        </Pressable>
      </Fold>
    </View>
  )
}

const DURATION = 200

/** Animates its height on open and close. */
export function Fold({ isOpen, testID, children }: { isOpen: boolean; testID: string; children: ReactNode }) {
  const isDrawn = useLeaving(isOpen, DURATION)
  const height = useSharedValue(0)
  const share = useSharedValue(isOpen ? 1 : 0)
  useEffect(() => {
    share.set(withTiming(isOpen ? 1 : 0, { duration: DURATION }))
  }, [share, isOpen])
  const fold = useAnimatedStyle(() => ({ height: height.get() * share.get() }))

  if (!isDrawn) return null
  return (
    <Animated.View style={[styles.fold, fold]}>
      <View
        testID={testID}
        onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}
        style={styles.content}
      >
        {children}
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  card: { borderBottomWidth: 1, borderColor: COLORS.border },
  head: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingVertical: verticalScale(12),
  },
  title: { flex: 1 },
  fold: { overflow: 'hidden' },
  // In the flow, Yoga would give it no more height than the fold has, which is 0 at first.
  content: { position: 'absolute', top: 0, start: 0, end: 0, paddingBottom: verticalScale(16) },
})
