import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

type Props = {
  label: string
  /** Test ids inside begin with it: "txtCardNumber" is the label. */
  testID: string
  /** At the end of the box. */
  picture?: ImageSourcePropType | false
  isFocused?: boolean
  children: ReactNode
}

/** The box around a field of a form, whose label stays above the value. */
export const FieldBox = ({ label, testID, picture, isFocused, children }: Props) => (
  <View style={[styles.box, isFocused && styles.focused]}>
    <View style={styles.column}>
      <AppText testID={`txt${testID}`} size={12} color={PALETTE.grey_500} numberOfLines={1}>
        {label}
      </AppText>
      {children}
    </View>
    {picture && <Image testID={`icon${testID}`} source={picture} style={styles.picture} />}
  </View>
)

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: verticalScale(58),
    paddingHorizontal: horizontalScale(12),
    paddingVertical: verticalScale(6),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: PALETTE.GREY_200,
    backgroundColor: PALETTE.GREY_100,
  },
  focused: { borderColor: PALETTE.BRAND_COLOR, backgroundColor: PALETTE.WHITE },
  column: { flex: 1 },
  picture: { width: horizontalScale(52), height: verticalScale(26), resizeMode: 'contain' },
})
