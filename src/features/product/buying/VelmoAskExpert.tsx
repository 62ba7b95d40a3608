/*
 * Draws a card with an invitation, a chat button and the expert's photo, for products of the car
 * category alone. The category's name decides whether anything is shown, and a press passes the
 * product, its product_id and the user to askSupport. There is no state, so the result depends on
 * the props and the current translations.
 */
import { StyleSheet, View } from 'react-native'

import { Cars } from '#/constants/tables'
import type { Product, User } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { FONTS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { askSupport } from './askSupport'

/**
 * The name comes apart from the item and may be undefined, for instance before it is known; the
 * card then stays hidden.
 */
type Props = { categoryName: string | undefined; item: Product; user: User | undefined }

/** Offers a chat with the marketplace's car expert. */
export function VelmoAskExpert({ categoryName, item, user }: Props) {
  // An exact comparison, so the caller must pass the name in the form that the constant has, not a
  // translated one.
  if (categoryName !== Cars.CategoryName) return null
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <AppText size={16} weight="semi_bold">
            {translate('wantMoreAdvice')}
          </AppText>
          <AppText size={14}>{translate('expertsReadyHelp')}</AppText>
        </View>
        <AppButton
          variant="outline"
          title={translate('chatNow')}
          hitSlop={6}
          onPress={() => askSupport(item, item.product_id, user)}
          style={styles.button}
          titleStyle={styles.buttonTitle}
        />
      </View>
      <View style={styles.row}>
        <AppImage source={Images.corlan} contentFit="cover" style={styles.photo} />
        <View style={styles.texts}>
          <AppText size={14} weight="medium">
            {translate('corlanEdrin')}
          </AppText>
          <AppText size={12} color={PALETTE.grey_500}>
            {translate('10YearsExperience')}
          </AppText>
        </View>
      </View>
    </View>
  )
}

/**
 * Shared by width, height and radius: half the side as the radius makes the square photo a circle,
 * and one constant keeps the three in step.
 */
const PHOTO = horizontalScale(45)

/**
 * The button's width is auto with a minimum, so a longer translated title widens it, while texts
 * takes what is left of the row through flex.
 */
const styles = StyleSheet.create({
  card: {
    gap: verticalScale(16),
    padding: horizontalScale(16),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 6,
    borderColor: 'rgba(0, 0, 0, 0.2)',
    backgroundColor: PALETTE.WHITE,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  texts: { flex: 1 },
  button: {
    minWidth: horizontalScale(70),
    width: 'auto',
    height: verticalScale(34),
    paddingHorizontal: horizontalScale(8),
    borderWidth: 1.5,
    borderRadius: 4,
  },
  buttonTitle: { ...FONTS.semi_bold, fontSize: normalizeFontSize(12) },
  photo: { width: PHOTO, height: PHOTO, borderRadius: PHOTO / 2 },
})
