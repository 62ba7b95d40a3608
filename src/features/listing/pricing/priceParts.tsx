/*
 * Two presentational pieces for the price steps: an outlined button with an icon, and a shaded
 * note with a link. Neither holds state; each hands its press to the caller. The button gets its
 * text and icon as props, while the note reads its own translations.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/**
 * The touchable, its text and its icon have separate test IDs, and only the first may be left out.
 * When disabled is set, the pill stops reacting and also fades to 40% opacity.
 */
type PillProps = {
  testID?: string
  textTestID: string
  iconTestID: string
  icon: ImageSourcePropType
  text: string
  disabled?: boolean
  onPress: () => void
}

/** The button below a large price. */
export const PricePill = ({ testID, textTestID, iconTestID, icon, text, disabled, onPress }: PillProps) => (
  <PressNativeTouchable
    testID={testID}
    disabled={disabled}
    onPress={onPress}
    style={[styles.pill, disabled && styles.inert]}
  >
    <Image testID={iconTestID} source={icon} style={styles.icon} />
    <AppText testID={textTestID} weight="medium" color={PALETTE.BRAND_COLOR}>
      {text}
    </AppText>
  </PressNativeTouchable>
)

/** What the price covers, with the way to the questions about it. */
export function PriceNote({ onPress }: { onPress: () => void }) {
  // The second line is optional: if its translation is empty, neither the text nor the space
  // before it is drawn. Otherwise both run on as one centred paragraph, since they are nested in
  // the same text.
  const [line1, line2] = [translate('sellingMethod.priceLine1'), translate('sellingMethod.priceLine2')]
  return (
    <View style={styles.note}>
      <AppText size={13} align="center" color={COLORS.grayText2}>
        <AppText testID="priceLine1">{line1}</AppText>
        {!!line2 && <AppText testID="priceLine2">{` ${line2}`}</AppText>}
      </AppText>
      <PressNativeTouchable testID="sellingAdvantagesBtn" onPress={onPress} style={styles.link}>
        <AppText testID="sellingAdvantagesTxt" size={13} weight="medium" style={styles.underlined}>
          {translate('sellingMethod.advantages')}
        </AppText>
      </PressNativeTouchable>
    </View>
  )
}

/**
 * The pill's radius of 22 is half its minimum height of 44, which makes its ends round. If one
 * changes, so must the other.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: horizontalScale(8),
    paddingHorizontal: horizontalScale(20),
    borderWidth: 1,
    borderRadius: 22,
    borderColor: PALETTE.BRAND_COLOR,
  },
  inert: { opacity: 0.4 },
  icon: { width: 16, height: 16, resizeMode: 'contain' },
  note: {
    alignItems: 'center',
    marginTop: verticalScale(8),
    paddingTop: verticalScale(14),
    paddingHorizontal: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  link: { minHeight: 44, justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline', color: PALETTE.BRAND_COLOR },
})
