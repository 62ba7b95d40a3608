import { type ReactNode, useState } from 'react'
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'

import { AppIcon, FoldArrow, type GlyphName, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'

type Props = {
  title: string
  source?: ImageSourcePropType
  imageStyle?: StyleProp<ImageStyle>
  /** Stands before the title where there is no `source`. */
  iconName?: GlyphName
  style?: StyleProp<ViewStyle>
  headerStyle?: StyleProp<TextStyle>
  children: ReactNode
}

/** A titled section that opens when its row is pressed. */
export function CollapsibleHeader({ title, source, iconName = ICONS.setting, children, ...look }: Props) {
  const [isOpen, setOpen] = useState(false)
  return (
    <View>
      <PressNativeTouchable
        testID="btnCollapsibleHeader"
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={[styles.row, look.style]}
      >
        <View style={styles.head}>
          {source ? (
            <Image testID="iconCollapsibleHeader" source={source} style={[styles.icon, look.imageStyle]} />
          ) : (
            <AppIcon testID="iconCollapsibleHeader" name={iconName} size={25} />
          )}
          <AppText
            testID="txtCollapsibleHeaderTitle"
            size={16}
            weight="medium"
            style={[styles.title, look.headerStyle]}
          >
            {title}
          </AppText>
        </View>
        <FoldArrow testID="iconArrowCollapsibleHeader" isOpen={isOpen} size={20} color={COLORS.darkGray} />
      </PressNativeTouchable>
      {isOpen && children}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    height: verticalScale(65),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: horizontalScale(25),
    borderTopWidth: 1,
    borderColor: COLORS.border,
  },
  head: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  icon: { width: 25, height: 25, resizeMode: 'contain' },
  title: { flexShrink: 1 },
})
