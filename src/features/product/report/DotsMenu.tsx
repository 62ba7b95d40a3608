import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { commonStyles, horizontalScale, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { windowSize } from '#/platform/window'

type Props = {
  isOpen: boolean
  onToggle: () => void
  /** Shows a pointer between the menu and its button. */
  hasPointer?: boolean
  buttonStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A three-dot button with a dropdown menu. Pressing outside closes it. */
export const DotsMenu = ({ isOpen, onToggle, hasPointer = false, buttonStyle, children }: Props) => (
  <View style={styles.place}>
    {isOpen && <Pressable accessible={false} tabIndex={-1} onPress={onToggle} style={styles.outside} />}
    <PressNativeTouchable
      testID="btnMenu"
      accessibilityLabel={translate('showMore')}
      accessibilityState={{ expanded: isOpen }}
      hitSlop={10}
      onPress={onToggle}
      style={buttonStyle}
    >
      <AppImage testID="iconMenuDots" source={Images.blackDots} contentFit="contain" style={styles.dots} />
    </PressNativeTouchable>
    {isOpen && (
      <View style={styles.menu}>
        {hasPointer && <AppImage source={Images.body} contentFit="contain" style={styles.pointer} />}
        <View style={styles.entries}>{children}</View>
      </View>
    )}
  </View>
)

const { width, height } = windowSize

const styles = StyleSheet.create({
  place: { zIndex: 1 },
  outside: { position: 'absolute', top: -height, bottom: -height, start: -width, end: -width },
  dots: { width: horizontalScale(24), height: horizontalScale(24) },
  menu: { position: 'absolute', top: '100%', end: 0 },
  pointer: {
    zIndex: 1,
    alignSelf: 'flex-end',
    width: 18,
    height: 10,
    marginEnd: horizontalScale(3),
    marginBottom: -1,
  },
  entries: { ...commonStyles.shadow, borderRadius: 8, backgroundColor: PALETTE.WHITE },
})
