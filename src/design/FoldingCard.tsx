import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppIcon, ICONS } from './AppIcon'
import { AppText } from './AppText'
import { PressNativeTouchable } from './PressNativeTouchable'
import { COLORS, horizontalScale, normalizeFontSize, verticalScale } from './tokens'

type Props = {
  title: string
  /** A text, or any content of its own look. */
  children: ReactNode
  /** Folded by its owner, where only one card of a list may be open. */
  isOpen?: boolean
  onToggle?: () => void
  /** The parts are `<testID>Title`, `<testID>Content` and `<testID>Arrow`. */
  testID?: string
  style?: StyleProp<ViewStyle>
}

/** A question that opens to show its answer. */
export function FoldingCard({ title, children, testID = 'faq', style, ...props }: Props) {
  const [isOpenedHere, setOpenedHere] = useState(false)
  const isOpen = props.isOpen ?? isOpenedHere

  return (
    <View testID={testID} style={[styles.card, style]}>
      <PressNativeTouchable
        accessibilityState={{ expanded: isOpen }}
        onPress={props.onToggle ?? (() => setOpenedHere(!isOpen))}
        style={styles.head}
      >
        <AppText testID={`${testID}Title`} weight="medium" style={styles.title}>
          {title}
        </AppText>
        <AppIcon
          testID={`${testID}Arrow`}
          name={isOpen ? ICONS.arrowUp : ICONS.arrowDown}
          size={normalizeFontSize(12)}
          color={COLORS.primaryBlue}
        />
      </PressNativeTouchable>
      {isOpen && (
        <View testID={`${testID}Content`} style={styles.content}>
          {typeof children === 'string' ? <AppText color={COLORS.grayText2}>{children}</AppText> : children}
        </View>
      )}
    </View>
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
  content: { paddingBottom: verticalScale(16) },
})
