import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { RadioMark } from '#/design/Marks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

type Props = {
  testID: string
  /** Stands for the logos where they can't be seen. */
  name: string
  logos: ImageSourcePropType[]
  text?: string
  note?: ReactNode
  isSelected: boolean
  onPress: () => void
  /** What else there is to fill in or to know, once the way to pay is selected. */
  children?: ReactNode
}

/** A way to pay. */
export const MethodRow = ({ testID, name, logos, text, note, isSelected, onPress, children }: Props) => (
  <View style={[styles.row, isSelected && styles.selected]}>
    <PressNativeTouchable
      testID={testID}
      accessibilityRole="radio"
      accessibilityLabel={[name, text].filter(Boolean).join(', ')}
      accessibilityState={{ checked: isSelected }}
      onPress={onPress}
      style={styles.head}
    >
      <RadioMark isSelected={isSelected} />
      <View style={styles.texts}>
        {!!text && (
          <AppText weight="medium" numberOfLines={2}>
            {text}
          </AppText>
        )}
        {typeof note === 'string' ? (
          <AppText size={12} color={PALETTE.grey_500}>
            {note}
          </AppText>
        ) : (
          note
        )}
      </View>
      {logos.map((logo, index) => (
        <Image key={index} source={logo} style={styles.logo} />
      ))}
    </PressNativeTouchable>
    {isSelected && children && <View style={styles.more}>{children}</View>}
  </View>
)

const styles = StyleSheet.create({
  row: {
    borderWidth: 1,
    borderRadius: 8,
    borderColor: PALETTE.GREY_200,
    backgroundColor: PALETTE.WHITE,
  },
  selected: { borderColor: PALETTE.BRAND_COLOR },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    minHeight: verticalScale(60),
    paddingVertical: verticalScale(8),
    paddingHorizontal: horizontalScale(14),
  },
  texts: { flex: 1, marginStart: horizontalScale(4) },
  logo: { width: 56, height: 28, resizeMode: 'contain' },
  more: { paddingHorizontal: horizontalScale(14), paddingBottom: verticalScale(14) },
})
